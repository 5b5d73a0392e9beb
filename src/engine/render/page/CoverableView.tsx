import { type ReactNode, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useOutOfReach } from './keyboardReach';

interface Props {
  /** Something lies over it: it can still be seen, but neither heard nor reached. */
  isCovered: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function CoverableView({ isCovered, style, children }: Props) {
  const box = useRef<View>(null);
  useOutOfReach(box, isCovered);
  return (
    <View ref={box} aria-hidden={isCovered || undefined} style={style}>
      {children}
    </View>
  );
}
