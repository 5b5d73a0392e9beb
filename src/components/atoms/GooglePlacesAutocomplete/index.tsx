import { useRef, useState } from 'react';
import { ScrollView, TextInput, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { ControlText } from '../ControlText';
import { bareField } from '../ControlTextInput/bareField';
import { useFocusCommand } from '../ControlTextInput/useFocusCommand';
import { useTextStyle } from '../useGlobalFontFamily';
import {
  getPlaceDetails,
  type PlaceDetails,
  type PlacePrediction,
  type PlaceQuery,
  PlaceServiceRefusal,
  sortByTypes,
} from './placeSearch';
import { usePredictions } from './usePredictions';

interface GooglePlacesAutocompleteProps {
  /** The text in the field. */
  value?: string;
  isFocused?: boolean;
  /** Whether the proposals show. */
  listViewDisplayed: boolean;
  placeholder?: string;
  accessibilityLabel?: string;
  placeholderTextColor?: string;
  query: PlaceQuery;
  /** The types of place to propose first. */
  placeTypes: string[];
  styles?: {
    container?: ViewStyle;
    textInputContainer?: ViewStyle;
    textInput?: TextStyle;
    listView?: ViewStyle;
    description?: TextStyle;
    separator?: ViewStyle;
  };
  onChangeText?: (text: string) => void;
  onFocus?: () => void;
  /** Called when both the field and the proposals have lost the focus. */
  onBlur?: () => void;
  /** Gets the chosen proposal. Without its details nobody knows where it is: the search then says so and stays. */
  onPress: (prediction: PlacePrediction, details: PlaceDetails) => void;
}

interface FocusChange {
  nativeEvent: object;
}

/** A field that proposes places while the user types. */
export function GooglePlacesAutocomplete({
  value = '',
  isFocused,
  listViewDisplayed,
  placeholder,
  accessibilityLabel = placeholder,
  placeholderTextColor,
  query,
  placeTypes,
  styles = {},
  onChangeText,
  onFocus,
  onBlur,
  onPress,
}: GooglePlacesAutocompleteProps) {
  const frame = useRef<View>(null);
  const field = useRef<TextInput>(null);
  useFocusCommand(field, isFocused);
  // Places are looked up for what was typed, not for the address that a choice has put into the field.
  const [typed, setTyped] = useState('');
  const { predictions, state } = usePredictions(typed, query);
  const [choiceFailure, setChoiceFailure] = useState<string>();
  const message = choiceFailure ?? getMessage(state, predictions.length);
  const searches = useRef(0);

  const changeText = (text: string) => {
    searches.current += 1;
    setChoiceFailure(undefined);
    setTyped(text);
    onChangeText?.(text);
  };

  const choose = async (prediction: PlacePrediction) => {
    setChoiceFailure(undefined);
    const search = ++searches.current;
    const details = await getPlaceDetails(prediction.place_id, query).catch((error) =>
      error instanceof PlaceServiceRefusal ? refused : noDetails,
    );
    // Whoever has typed on in the meantime wants another place.
    if (search !== searches.current) return;
    if (typeof details === 'string') return setChoiceFailure(details);
    setTyped('');
    onPress(prediction, details);
  };

  const wasReturnPressed = useRef(false);

  // A press on a proposal takes the focus first. Were the list gone by then, the press would land on nothing.
  const leave = ({ nativeEvent }: FocusChange) => {
    // The return key only puts the keyboard away.
    if (wasReturnPressed.current) {
      wasReturnPressed.current = false;
      return;
    }
    const next = 'relatedTarget' in nativeEvent ? nativeEvent.relatedTarget : null;
    const element = frame.current as unknown as { contains?: (other: unknown) => boolean } | null;
    if (!next || !element?.contains?.(next)) onBlur?.();
  };

  return (
    <View ref={frame} style={styles.container}>
      <View style={styles.textInputContainer}>
        <TextInput
          ref={field}
          value={value}
          placeholder={placeholder}
          placeholderTextColor={placeholderTextColor}
          style={[bareField, useTextStyle(styles.textInput)]}
          autoCorrect={false}
          accessibilityLabel={accessibilityLabel}
          onChangeText={changeText}
          onFocus={onFocus}
          onSubmitEditing={() => {
            wasReturnPressed.current = true;
          }}
          onBlur={leave}
        />
      </View>
      {listViewDisplayed && message && (
        <View accessibilityLiveRegion="polite">
          <ControlText style={styles.description}>{message}</ControlText>
        </View>
      )}
      {listViewDisplayed && predictions.length > 0 && (
        <ScrollView style={styles.listView} keyboardShouldPersistTaps="always" nestedScrollEnabled>
          {sortByTypes(predictions, placeTypes).map((prediction, position) => (
            <TouchableOpacity
              key={prediction.place_id}
              accessibilityRole="button"
              onPress={() => choose(prediction)}
              onBlur={leave}
            >
              {position > 0 && <View style={styles.separator} />}
              <ControlText style={styles.description}>{prediction.description}</ControlText>
            </TouchableOpacity>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const noDetails = 'No pudimos ubicar esa dirección. Inténtalo de nuevo.';
/** Trying again at once won't help, but the map may: it asks another service. */
const refused = 'Por ahora no podemos buscar direcciones. Inténtalo más tarde o busca en el mapa.';

function getMessage(state: string, count: number): string | undefined {
  if (state === 'failed') return 'No se pudo buscar la dirección. Revisa tu conexión e inténtalo de nuevo.';
  if (state === 'refused') return refused;
  return state === 'found' && count === 0 ? 'No encontramos esa dirección.' : undefined;
}
