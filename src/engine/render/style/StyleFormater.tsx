/*
 * Joins the font size, the shade bases and the user's font scale into one formatter, and hands it
 * down together with the wrappers from RenderContext.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import { RenderContext, type RenderContextValue } from '../contexts';
import { buildStyleFormatter } from './style';

export const StyleFormaterContext = createContext<
  { formatStyle: ReturnType<typeof buildStyleFormatter> } & RenderContextValue['wrappers']
>({ formatStyle: buildStyleFormatter({}) });

interface Props {
  fontSize?: number;
  shadeBases?: Record<string, string>;
  children: ReactNode;
}

/** Everything below draws its styles with the app's font size and palette. */
export function WithStyleFormaterContext({ fontSize, shadeBases, children }: Props) {
  const { fontScale } = useWindowDimensions();
  const { wrappers } = useContext(RenderContext);
  // A new formatter starts with empty caches and gives new style objects, so an inline
  // `shadeBases` object would undo the caching at each render.
  const formatter = useMemo(
    () => ({ ...wrappers, formatStyle: buildStyleFormatter({ fontSize, shadeBases, fontScale }) }),
    [wrappers, fontSize, shadeBases, fontScale],
  );
  return <StyleFormaterContext value={formatter}>{children}</StyleFormaterContext>;
}
