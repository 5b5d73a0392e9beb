import { useMemo } from 'react';
import type { FlexAlignType, ViewStyle } from 'react-native';
import type { ControlRecord, StyleRecord } from '../../core/model';

/** The box around a row. The list's rows stand where the stored page has its one sample row. */
export function useFlatListItemWrapperStyle(list: ControlRecord, columns = 1): ViewStyle {
  const { isHorizontal } = list;
  const alignItems = (list.contentContainerStyle as StyleRecord | undefined)?.alignItems as
    | FlexAlignType
    | undefined;
  return useMemo(
    () => ({ width: isHorizontal ? undefined : `${100 / columns}%`, alignItems }),
    [isHorizontal, columns, alignItems],
  );
}
