import { StyleSheet, View, type ViewProps } from 'react-native';
import { useScreenEdges } from '../../screen/ScreenEdges';

interface Props extends Pick<ViewProps, 'style' | 'children'> {
  avoidsKeyboard?: boolean;
}

/**
 * For a parent that reaches the edges of the screen: the part of it that the system leaves free.
 * Margins and not paddings, so that children which are placed absolutely keep inside too.
 */
export function ControlSafeAreaView({ avoidsKeyboard, style, children }: Props) {
  const { top, right, bottom, left, keyboard } = useScreenEdges();
  const margins = {
    marginTop: top,
    marginRight: right,
    marginBottom: avoidsKeyboard ? bottom + keyboard : bottom,
    marginLeft: left,
  };
  return <View style={[styles.area, style, margins]}>{children}</View>;
}

const styles = StyleSheet.create({ area: { flex: 1, pointerEvents: 'box-none' } });
