import { createContext, type ReactNode } from 'react';
import { useSelector } from 'react-redux';
import {
  selectApplicationCustomFontName,
  selectApplicationCustomFontUrl,
  selectApplicationFontFamily,
} from '../../../engine/core/store/selectors';
import type { RootState } from '../../../engine/core/store/store';
import { selectFamily } from './resolveFont';

const selectAppFamily = (state: RootState): string =>
  selectFamily({
    fontFamily: selectApplicationFontFamily(state),
    customFontUrl: selectApplicationCustomFontUrl(state),
    customFontName: selectApplicationCustomFontName(state),
  });

export const FontFamilyContext = createContext('Arial');

/** Reads the app's font from the store once for all texts below: pages hold hundreds of them. */
export function AppFont({ children }: { children: ReactNode }) {
  return <FontFamilyContext value={useSelector(selectAppFamily)}>{children}</FontFamilyContext>;
}
