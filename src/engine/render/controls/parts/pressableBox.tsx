import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import type { RenderComponents } from '../../../../components/atoms';
import type { ControlEventHandlers, ControlRecord } from '../../../core/model';
import { withoutValue } from '../../events';

interface Box {
  Render: RenderComponents;
  control: ControlRecord;
  style: ViewStyle;
  /** What a screen reader says for the button. */
  accessibilityLabel?: string;
  events: ControlEventHandlers;
  children: ReactNode;
}

/** The box of a text, an image or a button. It is a button to everybody only where a press does something. */
export function drawPressableBox({ Render, control, style, accessibilityLabel, events, children }: Box) {
  const { onPress, onLongPress } = events;
  return onPress || onLongPress ? (
    <Render.TouchableOpacity
      style={style}
      testID={control.id}
      accessibilityLabel={accessibilityLabel}
      onPress={withoutValue(onPress)}
      onLongPress={withoutValue(onLongPress)}
    >
      {children}
    </Render.TouchableOpacity>
  ) : (
    <Render.View style={style} testID={control.id}>
      {children}
    </Render.View>
  );
}
