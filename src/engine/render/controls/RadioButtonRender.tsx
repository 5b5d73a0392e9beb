import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { pickMargins, pickPaddings } from '../../../components/atoms/stylePicks';
import { textOf } from '../../core/values';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import type { RendererProps } from '../RendererProps';
import { getLetterStyle } from '../style/style';
import { getPickerEntries } from './parts/pickerEntries';
import { useUpdateControl } from './parts/useUpdateControl';

/** Tag "radio": a group of choices of which one holds. */
export function RadioButtonRender({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const handlers = useEvents(control);
  useOnLoad(control, handlers);
  const updateControl = useUpdateControl(control);

  const choose = (value: unknown) => {
    if (value === control.value) return;
    handlers.onChange?.(value);
    updateControl({ value });
  };

  const { color } = style;
  const itemStyle = [
    radioButtonStyles.radioButtonItem,
    control.labelOrientation === 'horizontal' && radioButtonStyles.labelHorizontal,
    pickPaddings(style),
    pickMargins(style),
  ];
  return (
    <Render.View
      testID={control.id}
      accessibilityRole="radiogroup"
      style={control.formOrientation === 'horizontal' && radioButtonStyles.radioButtonHorizontal}
    >
      {getPickerEntries(control.items).map((item) => {
        const isChosen = item.value === control.value;
        return (
          <Render.View key={textOf(item.value)} style={itemStyle}>
            <Render.TouchableOpacity
              style={[radioButtonStyles.checkWrapper, { borderColor: color }]}
              accessibilityRole="radio"
              accessibilityLabel={item.label}
              aria-checked={isChosen}
              onPress={() => choose(item.value)}
            >
              <Render.View style={[radioButtonStyles.check, isChosen && { backgroundColor: color }]} />
            </Render.TouchableOpacity>
            <Render.View style={radioButtonStyles.labelWrapper}>
              <Render.Text style={getLetterStyle(style)}>{item.label}</Render.Text>
            </Render.View>
          </Render.View>
        );
      })}
    </Render.View>
  );
}

const radioButtonStyles = StyleSheet.create({
  radioButtonHorizontal: { flexDirection: 'row' },
  radioButtonItem: { flexDirection: 'column', marginBottom: 5, alignItems: 'center' },
  checkWrapper: {
    width: 16,
    height: 16,
    borderRadius: 8,
    borderWidth: 1,
    borderStyle: 'solid',
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 5,
  },
  check: { width: 8, height: 8, borderRadius: 4, backgroundColor: 'transparent' },
  labelWrapper: { alignItems: 'center', justifyContent: 'center' },
  labelHorizontal: { flexDirection: 'row' },
});
