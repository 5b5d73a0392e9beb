/*
 * Draws a list of choices as circles with labels and marks the one that matches the record's
 * value. A press reports the new value to onChange and writes it to the record; the mark moves
 * when the control is drawn with that value. No choice is held in local state.
 */
import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import type { PickerEntry } from '../../../components/atoms/ControlPicker/selectProps';
import { pickMargins, pickPaddings } from '../../../components/atoms/stylePicks';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import type { RendererProps } from '../RendererProps';
import { getLetterStyle } from '../style/style';
import { getChoices, getChosenEntry } from './parts/pickerEntries';
import { useUpdateControl } from './parts/useUpdateControl';

/** Tag "radio": a group of choices of which one holds. */
export function RadioButtonRender({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const handlers = useEvents(control);
  useOnLoad(control, handlers);
  const updateControl = useUpdateControl(control);

  const choices = getChoices(control.items);
  // The comparisons below are by identity, so they need an element of this very array. Choices
  // taken from another call would match nothing.
  const chosen = getChosenEntry(choices, control.value);
  const choose = (choice: PickerEntry) => {
    // A press on the choice that already holds sends no event and writes nothing, so a press can't
    // clear the group.
    if (choice === chosen) return;
    handlers.onChange?.(choice.value);
    updateControl({ value: choice.value });
  };

  const { color } = style;
  // The two orientations are independent: labelOrientation puts a label beside its circle, while
  // formOrientation puts the choices themselves in a row. Later entries win, so a marginBottom
  // from the style replaces the usual 5.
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
      {choices.map((item, position) => {
        // Compared as objects, not by value, so of two separate entries with equal values only one
        // is marked.
        const isChosen = item === chosen;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: records as values have no text of their own
          <Render.View key={position} style={itemStyle}>
            <Render.TouchableOpacity
              style={[radioButtonStyles.checkWrapper, { borderColor: color }]}
              accessibilityRole="radio"
              accessibilityLabel={item.label}
              aria-checked={isChosen}
              onPress={() => choose(item)}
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

/**
 * The radii are half the sizes, which makes circles. The ring of 16 has a border of 1, which
 * leaves 14 inside; the dot of 8 then has 3 free on each side. The dot is drawn transparent when
 * not chosen, so choosing changes only its colour.
 */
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
