import { type ReactNode, useContext, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CoveredContext } from '../contexts';
import { useOutOfReach } from './keyboardReach';

interface Props {
  /** Something lies over it: it can still be seen, but neither heard nor reached. */
  isCovered: boolean;
  children: ReactNode;
}

/** Fills its parent. Once it is covered, its field loses the focus and the keyboard closes. */
export function CoverableView({ isCovered, children }: Props) {
  const box = useRef<View>(null);
  const isInCoveredView = useContext(CoveredContext);
  useOutOfReach(box, isCovered);
  return (
    // A phone would otherwise make and drop this view with each cover, and move all that is in it. Android would also
    // make a second map each time, and never end the first (issue 5178 of `react-native-maps`).
    <View ref={box} collapsable={false} aria-hidden={isCovered || undefined} style={StyleSheet.absoluteFill}>
      <CoveredContext value={isCovered || isInCoveredView}>{children}</CoveredContext>
    </View>
  );
}
