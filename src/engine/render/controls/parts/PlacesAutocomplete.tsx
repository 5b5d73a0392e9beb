/*
 * Wraps the places search of `Render` for one field record. Typed text goes out through
 * `onChangeText`, while a chosen prediction is first built into an address and goes out through
 * `onChange`. The component itself holds only two things: the token of the running search and
 * whether the list of proposals is open. Without a key for the maps service, a notice is drawn
 * instead.
 */
import { useContext, useMemo, useState } from 'react';
import { settings } from '../../../../settings';
import type { ControlRecord } from '../../../core/model';
import { makeShortId } from '../../../core/shortId';
import { valueIsString } from '../../../core/values';
import { RenderContext } from '../../contexts';
import type { FormattedStyle } from '../../style/style';
import { ErrorApiKeyRenderer } from './ErrorApiKeyRenderer';
import { buildPlaceAddress, getLocationBias, type PlaceAddress } from './placeAddress';
import { autocompleteTypesToFilter } from './placeTypes';
import { readText } from './recordFields';

interface Props {
  control: ControlRecord;
  style: FormattedStyle;
  text: string;
  onChangeText: (text: string) => void;
  onChange: (place: PlaceAddress) => void;
  onBlur?: () => void;
  onFocus?: () => void;
}

/**
 * The stored height applies to the row of the input alone. The container stays at 'auto', since
 * the list of proposals, up to 200 high, has to fit in as well.
 */
const placesAutocompleteStyles = ({ height, color, fontSize, textAlign }: FormattedStyle) => ({
  container: { flex: 1, height: 'auto', width: '100%' } as const,
  textInputContainer: { backgroundColor: 'transparent', width: '100%', height } as const,
  textInput: {
    backgroundColor: 'transparent',
    width: '100%',
    height: '100%',
    color,
    fontSize,
    textAlign: textAlign ?? 'left',
    padding: 0,
  } as const,
  listView: { maxHeight: 200, backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  description: { color, paddingTop: 10, paddingBottom: 10, marginLeft: 10 },
  separator: { height: 1, backgroundColor: '#d0d5dd', marginLeft: 5, marginRight: 5 },
});

/** A field that proposes places. All requests of one search carry the same token; a choice ends it. */
export function PlacesAutocomplete({ control, style, text, onChangeText, onChange, onBlur, onFocus }: Props) {
  const { Render, functions } = useContext(RenderContext);
  // The function is passed uncalled: React runs it for the first state only, so typing and
  // redrawing keep the token.
  const [sessiontoken, setSessionToken] = useState(makeShortId);
  const [isListShown, setListShown] = useState(false);
  const { focus, placeHolder, components, nearLocation, types } = control;
  const key = functions.processor.root.getBuildOrders()?.googleApis?.googleApiKey;

  const searchStyles = useMemo(() => placesAutocompleteStyles(style), [style]);
  // This return has to stay below the hooks. A key that appears later would otherwise change the
  // number of hooks between two renders, which React does not allow.
  if (!key) return <ErrorApiKeyRenderer style={style} />;
  return (
    <Render.GooglePlacesAutocomplete
      isFocused={Boolean(focus)}
      value={text}
      listViewDisplayed={isListShown}
      placeholder={valueIsString(placeHolder) ? placeHolder : ''}
      accessibilityLabel={readText(control.accessibilityLabel)}
      placeholderTextColor={style.placeHolderColor}
      styles={searchStyles}
      placeTypes={autocompleteTypesToFilter(types)}
      query={{
        key,
        language: settings.placesLanguage,
        components: valueIsString(components) ? components : undefined,
        sessiontoken,
        ...getLocationBias(nearLocation),
      }}
      onChangeText={onChangeText}
      onFocus={() => {
        setListShown(true);
        onFocus?.();
      }}
      onBlur={() => {
        onBlur?.();
        setListShown(false);
      }}
      onPress={(prediction, details) => {
        // The next render puts this new token into the query, so typing after a choice counts as a
        // new search.
        setSessionToken(makeShortId());
        onChange(buildPlaceAddress(prediction.description, details));
      }}
    />
  );
}
