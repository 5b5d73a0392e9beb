import type { ControlRecord } from '../../core/model';
import { childrenOf } from '../../core/store/controlIndex';

/** A box that takes no more of the page than this is a bar: a header, a tab bar, the row to write in. */
const highestBar = 0.2;

/**
 * Pages share out their height in percent, so the keyboard would squeeze all their boxes alike.
 * Gives the controls with every bar held at the height that it has on the whole page: the body gives way alone.
 */
export function keepBars(controls: ControlRecord[], pageHeight: number): ControlRecord[] {
  const keep = (control: ControlRecord, parentShare: number): ControlRecord => {
    const height = control.style?.height;
    if (control.tag !== 'View' || height?.unit !== '%' || control.style?.heightAuto) return control;
    const share = (parentShare * height.value) / 100;
    if (share <= highestBar)
      return { ...control, style: { ...control.style, minHeight: share * pageHeight } };
    return { ...control, controls: childrenOf(control).map((child) => keep(child, share)) };
  };
  return controls.map((control) => keep(control, 1));
}
