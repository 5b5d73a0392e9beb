import { memo, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import type { PageRecord, TransitionSpec } from '../../core/model';
import { ControlRenderer } from '../ControlRenderer';
import { PageFocusContext } from '../contexts';
import { CoverableView } from './CoverableView';
import { TransitionRenderer } from './TransitionRenderer';

interface Props {
  page: PageRecord;
  transition?: TransitionSpec;
  isFocused: boolean;
}

/** One open page: a full-size layer over the pages below it. */
export const PageBooter = memo(function PageBooter({ page, transition, isFocused }: Props) {
  const focus = useMemo(() => ({ isFocused }), [isFocused]);
  return (
    <PageFocusContext value={focus}>
      <CoverableView isCovered={!isFocused}>
        <TransitionRenderer transition={transition} style={styles.page}>
          <ControlRenderer control={page} />
        </TransitionRenderer>
      </CoverableView>
    </PageFocusContext>
  );
});

const styles = StyleSheet.create({ page: { width: '100%', height: '100%' } });
