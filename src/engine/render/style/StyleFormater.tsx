import { createContext, type ReactNode, useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import { buildStyleFormatter } from './style';

export const StyleFormaterContext = createContext(buildStyleFormatter({}));

interface Props {
  fontSize?: number;
  shadeBases?: Record<string, string>;
  children: ReactNode;
}

/** Everything below draws its styles with the app's font size and palette. */
export function WithStyleFormaterContext({ fontSize, shadeBases, children }: Props) {
  const { fontScale } = useWindowDimensions();
  const formatter = useMemo(
    () => buildStyleFormatter({ fontSize, shadeBases, fontScale }),
    [fontSize, shadeBases, fontScale],
  );
  return <StyleFormaterContext value={formatter}>{children}</StyleFormaterContext>;
}
