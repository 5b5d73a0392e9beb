/*
 * Derives a small set of named colours from the app's shade bases, and keeps the same object until
 * those bases change.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import type { PaletteShade } from '../../core/model';
import { getPaletteColor } from '../../core/palette';
import { selectApplicationBuildOrders } from '../../core/store/selectors';
import type { RootState } from '../../core/store/store';

/** What the engine draws by itself, dialogs above all, wears the colours of the app. */
export function useAppColors() {
  // Undefined while the store has no build orders or palette. Each missing base falls back to
  // 'black', so `main` is then black's shade 900.
  const bases = useSelector((state: RootState) => selectApplicationBuildOrders(state)?.palette?.shadeBases);
  return useMemo(() => {
    const of = (base: string, shade: PaletteShade) => getPaletteColor(bases?.[base] ?? 'black', shade);
    return {
      ground: '#ffffff',
      line: of('black', 100),
      text: of('black', 900),
      quietText: of('black', 300),
      main: of('secondary', 900),
      onMain: of('secondary', 50),
    };
  }, [bases]);
}
