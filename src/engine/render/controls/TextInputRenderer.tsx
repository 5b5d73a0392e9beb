import { useContext, useEffect, useRef, useState } from 'react';
import { useScreenEdges } from '../../../components/screen/ScreenEdges';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad, withoutValue } from '../events';
import { IntoSight } from '../lists/IntoSight';
import type { RendererProps } from '../RendererProps';
import { drawOrPlaceholder } from './parts/LoadingPlaceholder';
import { SubTextInputRenderer } from './parts/SubTextInputRenderer';
import { useUpdateControl } from './parts/useUpdateControl';

/** Tag "ionitem": a text field. What the user types is written into the record, where steps read it. */
export function TextInputRenderer({ control, style }: RendererProps) {
  const handlers = useEvents(control);
  useOnLoad(control, handlers);
  const updateControl = useUpdateControl(control);
  useForgottenSecret(control.id, control['secure-text-entry'] === true);
  const { onChange, onMaskMatched, onSubmitEditing, onBlur, onFocus } = handlers;
  const { blurOnSubmit, multiline, inputMask, placesAutocomplete } = control;
  const [hasFocus, setHasFocus] = useState(false);
  const { keyboard } = useScreenEdges();

  const field = drawOrPlaceholder(
    control,
    style,
    <SubTextInputRenderer
      control={control}
      style={style}
      // A field that is said to blur on submit keeps the focus: that is how the stored pages mean it.
      blurOnSubmit={!blurOnSubmit && !multiline}
      onChangeText={(text) => {
        if (!inputMask && !placesAutocomplete) onChange?.(text);
        updateControl({ value: text });
      }}
      onChangeAddress={(place) => {
        onChange?.(place);
        updateControl({ value: place });
      }}
      onMaskMatched={(text) => onMaskMatched?.([text])}
      onChange={onChange}
      onSubmitEditing={withoutValue(onSubmitEditing)}
      onBlur={() => {
        setHasFocus(false);
        onBlur?.();
      }}
      onFocus={() => {
        setHasFocus(true);
        onFocus?.();
      }}
    />,
  );
  return (
    <>
      {field}
      {/* Anew whenever the keyboard changes its height. */}
      {hasFocus && keyboard > 0 && <IntoSight key={keyboard} />}
    </>
  );
}

/** The record outlives the page: without this, the next person at the phone would find the password filled in. */
function useForgottenSecret(id: string, isSecret: boolean) {
  const { root } = useContext(RenderContext).functions.processor;
  const latestRoot = useRef(root);
  latestRoot.current = root;
  // A step may show the password in plain letters, and it is one all the same.
  const wasSecret = useRef(isSecret);
  wasSecret.current ||= isSecret;
  useEffect(
    () => () => {
      const control = latestRoot.current.getControlById(id);
      if (!wasSecret.current || !control) return;
      if (!control.value && control['secure-text-entry']) return;
      // Hidden again as well: the next password here would otherwise be taken for an ordinary text.
      const dataToUpdate = { value: '', 'secure-text-entry': true };
      latestRoot.current.updateControlById({ control, dataToUpdate });
    },
    [id],
  );
}
