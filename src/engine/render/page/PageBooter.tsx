import { memo, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import type { TransitionSpec } from '../../core/model';
import { selectApplicationBuildOrders } from '../../core/store/selectors';
import type { RootState } from '../../core/store/store';
import { ControlRenderer } from '../ControlRenderer';
import { PageFocusContext } from '../contexts';
import { CoverableView } from './CoverableView';
import { TransitionRenderer } from './TransitionRenderer';

interface Props {
  pageId: string;
  transition?: TransitionSpec;
  isFocused: boolean;
}

/** One open page: a full-size layer over the pages below it. */
export const PageBooter = memo(function PageBooter({ pageId, transition, isFocused }: Props) {
  const focus = useMemo(() => ({ isFocused }), [isFocused]);
  return (
    <PageFocusContext value={focus}>
      <CoverableView isCovered={!isFocused}>
        <TransitionRenderer transition={transition} style={styles.page}>
          <Page id={pageId} />
        </TransitionRenderer>
      </CoverableView>
    </PageFocusContext>
  );
});

/** Each page follows its own record, so that a typed letter draws nothing around the page again. */
function Page({ id }: { id: string }) {
  return (
    <ControlRenderer
      control={useSelector((state: RootState) => selectApplicationBuildOrders(state)?.pages?.[id])}
    />
  );
}

const styles = StyleSheet.create({ page: { width: '100%', height: '100%' } });
