/*
 * Works out one font family from three values in the store and hands it down through a context.
 */
import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { FontFamilyContext } from '../../../components/atoms/useGlobalFontFamily';
import { selectFamily } from '../../../components/atoms/useGlobalFontFamily/resolveFont';
import {
  selectApplicationCustomFontName,
  selectApplicationCustomFontUrl,
  selectApplicationFontFamily,
} from '../../core/store/selectors';
import type { RootState } from '../../core/store/store';

/**
 * It stands outside the component and returns a string, so useSelector compares by value: the new
 * argument object built on each call causes no render, only a different family does.
 */
const selectAppFamily = (state: RootState): string =>
  selectFamily({
    fontFamily: selectApplicationFontFamily(state),
    customFontUrl: selectApplicationCustomFontUrl(state),
    customFontName: selectApplicationCustomFontName(state),
  });

/** Reads the app's font from the store once for all texts below: pages hold hundreds of them. */
export function AppFont({ children }: { children: ReactNode }) {
  return <FontFamilyContext value={useSelector(selectAppFamily)}>{children}</FontFamilyContext>;
}
