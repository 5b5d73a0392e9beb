import { useMemo } from 'react';
import type { ViewStyle } from 'react-native';
import type { ControlRecord } from '../../core/model';
import { getValueByPathFromUnknown } from '../../core/values';
import { readOneOf } from '../controls/parts/recordFields';

const alignments = ['flex-start', 'center', 'flex-end', 'stretch', 'baseline'] as const;

/** The box around a row. The list's rows stand where the stored page has its one sample row. */
export function useFlatListItemWrapperStyle(list: ControlRecord, columns = 1): ViewStyle {
  const { isHorizontal } = list;
  const alignItems = readOneOf(
    getValueByPathFromUnknown(list, ['contentContainerStyle', 'alignItems']),
    alignments,
  );
  return useMemo(
    () => ({ width: isHorizontal ? undefined : `${100 / columns}%`, alignItems }),
    [isHorizontal, columns, alignItems],
  );
}
