import { useContext, useEffect, useMemo, useRef } from 'react';
import { valueIsNullOrUndef } from '../../core/values';
import { PageFocusContext, RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import type { RendererProps } from '../RendererProps';
import { drawOrPlaceholder } from './parts/LoadingPlaceholder';
import { getChosenEntry, getPickerEntries } from './parts/pickerEntries';
import { readText } from './parts/recordFields';
import { useUpdateControl } from './parts/useUpdateControl';

/** Tag "Picker". */
export function PickerRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const { isFocused } = useContext(PageFocusContext);
  const handlers = useEvents(control);
  useOnLoad(control, handlers);
  const updateControl = useUpdateControl(control);
  const { items, propLabel, propValue, value, defaultValue, label } = control;

  const entries = useMemo(() => getPickerEntries(items, propLabel, propValue), [items, propLabel, propValue]);
  const chosen = getChosenEntry(entries, value, defaultValue);

  // Steps read what the user sees, also when nobody has touched the picker or a step has set the value alone.
  const shownBefore = useRef<typeof chosen>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what the record lacks is written
  useEffect(() => {
    // A value that was never shown stays: its entry may still be on its way.
    const isGone = shownBefore.current !== undefined && shownBefore.current.value === value;
    shownBefore.current = chosen;
    if (chosen) {
      if (chosen.value !== value || chosen.label !== label) updateControl({ ...chosen });
    } else if (isGone) updateControl({ value: null, label: null });
    else if (!valueIsNullOrUndef(label)) updateControl({ label: null });
  }, [chosen, value, label]);

  const choose = (_: unknown, position: number) => {
    const entry = entries[position];
    updateControl({ value: entry?.value ?? null, label: entry?.label ?? null });
    handlers.onChange?.(entry?.value);
  };

  return drawOrPlaceholder(
    control,
    style,
    <Render.PickerView
      // Its list would stay open over the next page.
      key={String(isFocused)}
      testID={control.id}
      value={chosen?.value}
      items={entries}
      placeholder={readText(control.placeHolder)}
      accessibilityLabel={readText(control.accessibilityLabel)}
      style={style}
      arrowsEnabled={Boolean(control.arrowsEnabled)}
      searchEnabled={Boolean(control.searchEnabled)}
      onChange={choose}
    />,
  );
}
