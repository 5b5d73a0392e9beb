import type { ControlRecord } from '../core/model';
import type { FormattedStyle } from './style/style';

/** What the renderer of every tag is given. */
export interface RendererProps {
  control: ControlRecord;
  parent?: ControlRecord;
  style: FormattedStyle;
}
