import { type ReactNode, useContext } from 'react';
import { useSelector } from 'react-redux';
import { type LayerName, selectTopLayer } from '../../core/store/layers';
import type { RootState } from '../../core/store/store';
import { CoveredContext } from '../contexts';
import { CoverableView } from './CoverableView';
import { useFocusReturn } from './keyboardReach';

/** One layer of the screen. Only the one on top is heard and takes keys. */
export function Layer({ name, children }: { name: LayerName; children: ReactNode }) {
  const isCovered = useSelector((state: RootState) => selectTopLayer(state) !== name);
  const isInCoveredView = useContext(CoveredContext);
  useFocusReturn(isCovered || isInCoveredView);
  return <CoverableView isCovered={isCovered}>{children}</CoverableView>;
}
