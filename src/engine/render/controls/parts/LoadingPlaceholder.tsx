import type { ReactNode } from 'react';
import { ControlSkeletonContent } from '../../../../components/atoms/ControlSkeletonContent';
import type { ControlRecord } from '../../../core/model';
import type { FormattedStyle } from '../../style/style';

/** The control itself, or a grey shape of its size until the first step has written something into it. */
export const drawOrPlaceholder = (
  control: ControlRecord,
  style: FormattedStyle,
  drawn: ReactNode,
): ReactNode =>
  control.isDynamicLoadingEnabled === true ? (
    <ControlSkeletonContent isLoading layout={getShape(style)} />
  ) : (
    drawn
  );

const getShape = ({
  width = '100%',
  height = 20,
  marginTop,
  marginBottom,
  borderTopLeftRadius: borderRadius = 6,
}: FormattedStyle) => ({ width, height, marginTop, marginBottom, borderRadius });
