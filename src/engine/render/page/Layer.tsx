import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { type LayerName, selectTopLayer } from '../../core/store/layers';
import type { RootState } from '../../core/store/store';
import { CoverableView } from './CoverableView';

/** One layer of the screen. Only the one on top is heard and takes keys. */
export function Layer({ name, children }: { name: LayerName; children: ReactNode }) {
  const isCovered = useSelector((state: RootState) => selectTopLayer(state) !== name);
  return <CoverableView isCovered={isCovered}>{children}</CoverableView>;
}
