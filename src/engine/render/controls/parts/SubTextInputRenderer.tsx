import { useContext, useEffect, useMemo } from 'react';
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { useTextStyle } from '../../../../components/atoms/useGlobalFontFamily';
import type { ControlRecord } from '../../../core/model';
import {
  getValueByPathFromUnknown,
  valueIsFilledText,
  valueIsNumber,
  valueIsString,
} from '../../../core/values';
import { CoveredContext, RenderContext } from '../../contexts';
import { getContainerStyle } from '../../style/containerStyle';
import type { FormattedStyle } from '../../style/style';
import { getIconConfig } from './iconConfig';
import { getPlatformKeyboardType, returnKeyTypes } from './keyboardTypes';
import { PlacesAutocomplete } from './PlacesAutocomplete';
import { getFieldText, type PlaceAddress } from './placeAddress';
import { readOneOf, readText } from './recordFields';
import { useFieldText } from './useFieldText';
import { useUpdateControl } from './useUpdateControl';

interface Props {
  control: ControlRecord;
  style: FormattedStyle;
  blurOnSubmit: boolean;
  onChangeText: (text: string | undefined) => void;
  onChangeAddress: (place: PlaceAddress) => void;
  onMaskMatched: (text: string) => void;
  onChange?: (value: unknown) => void;
  onSubmitEditing?: () => void;
  onBlur?: () => void;
  onFocus?: () => void;
}

/** The field itself, in one of three forms: plain, with a mask, or as a search for places. */
export function SubTextInputRenderer({ control, style, blurOnSubmit, onChangeText, ...events }: Props) {
  const { Render, functions } = useContext(RenderContext);
  const updateControl = useUpdateControl(control);
  const [text, setText] = useFieldText(getFieldText(control.value));
  const { inputMask, placeHolder, keyboardType, keyboardReturnKeyType } = control;
  const multiline = Boolean(control.multiline);

  const isCovered = useContext(CoveredContext);
  // The keyboard would come up in front of what covers the field: the request waits.
  const focus = control.focus && !isCovered;

  // A request for the focus is met once; the field has taken it when this runs.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new request counts
  useEffect(() => {
    if (focus) updateControl({ focus: false });
  }, [focus]);

  const box = useMemo<ViewStyle>(
    () => ({ ...getContainerStyle(style), flexDirection: 'row', alignItems: 'center' }),
    [style],
  );
  const fieldStyle = useMemo<TextStyle>(
    () => ({
      ...styles.field,
      color: style.color,
      fontSize: style.fontSize,
      textAlign: style.textAlign,
      // Android would begin a long text halfway down, and its own padding cut the letters of a low field.
      verticalAlign: multiline ? 'top' : undefined,
      paddingVertical: multiline ? undefined : 0,
    }),
    [style, multiline],
  );
  const maskedFieldStyle = useTextStyle(fieldStyle);

  const icon = style.fontSize && style.color ? getIconConfig(control.iconConfig) : undefined;
  const drawnIcon = icon && (
    <Render.View style={styles.icon}>
      <Render.SvgIcon {...icon} size={style.fontSize} color={style.color} />
    </Render.View>
  );

  if (control.placesAutocomplete) {
    return (
      <Render.View style={[box, styles.places]} testID={control.id}>
        {drawnIcon}
        <PlacesAutocomplete
          control={control}
          style={style}
          text={text}
          onChangeText={(typed) => {
            setText(typed);
            onChangeText(typed || undefined);
          }}
          onChange={events.onChangeAddress}
          onBlur={events.onBlur}
          onFocus={events.onFocus}
        />
      </Render.View>
    );
  }

  const placeholder = valueIsString(placeHolder) ? placeHolder : undefined;
  const charMax = getValueByPathFromUnknown(control.textFieldConfig, ['charMax']);
  const isEmail = keyboardType === 'email-address';
  const { platformOS } = functions.processor.root;
  const common = {
    testID: control.id,
    accessibilityLabel: readText(control.accessibilityLabel) ?? placeholder,
    placeholder,
    placeholderTextColor: style.placeHolderColor,
    value: text,
    isFocused: Boolean(focus),
    editable: !control.disabled,
    multiline,
    maxLength: valueIsNumber(charMax) ? charMax : undefined,
    secureTextEntry: control['secure-text-entry'] === true,
    keyboardType: getPlatformKeyboardType(keyboardType, platformOS),
    // Keyboards would begin an address or a password with a capital letter.
    autoCapitalize: isEmail || control['secure-text-entry'] ? ('none' as const) : undefined,
    // An iPhone may put words in place of an address. Android's keyboards would no longer offer one's own.
    autoCorrect: isEmail && platformOS === 'ios' ? false : undefined,
    style: fieldStyle,
    blurOnSubmit,
    onSubmitEditing: events.onSubmitEditing,
    onBlur: events.onBlur,
    onFocus: events.onFocus,
  };
  const returnKeyType = readOneOf(keyboardReturnKeyType, returnKeyTypes);
  const changeText = (typed: string) => {
    setText(typed);
    onChangeText(typed);
  };

  if (valueIsFilledText(inputMask)) {
    return (
      <Render.View style={box}>
        {drawnIcon}
        <Render.TextInputMask
          {...common}
          // This one draws its style as it comes, without the app's font.
          style={maskedFieldStyle}
          type="custom"
          options={{ mask: inputMask }}
          returnKeyType={returnKeyType ?? 'done'}
          checkText={(_previous, next) => {
            events.onChange?.(next);
            return true;
          }}
          onChangeText={(typed) => {
            changeText(typed);
            if (typed !== text && typed.length === inputMask.length) events.onMaskMatched(typed);
          }}
        />
      </Render.View>
    );
  }
  return (
    <Render.View style={box}>
      {drawnIcon}
      <Render.TextInput {...common} returnKeyType={returnKeyType} onChangeText={changeText} />
    </Render.View>
  );
}

const styles = StyleSheet.create({
  icon: { marginRight: 10 },
  field: { flex: 1, width: '100%', height: '100%' },
  places: { height: 'auto' },
});
