import { useIsFocused } from 'expo-router';
import { type ReactNode, useEffect } from 'react';
import { RefreshControl, StyleSheet } from 'react-native';
import { leadChanges } from '@/core/screen/leadChanges';
import { usePart } from '@/core/screen/screenStore';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { usePullToRefresh } from '@/widgets/list/usePullToRefresh';
import { FaultBoundary } from '@/widgets/states/FaultBoundary';
import { space } from '@/widgets/theme/tokens';
import { type Asked } from './reading';
import { ReadingArea } from './ReadingArea';
import { useAsking } from './useReading';

type RecordPageProps<Data> = { of: Asked<void, Data>; children: (data: Data) => ReactNode; testID: string };

/**
 * All that is known of one enquiry or sale. It is read anew at each visit, when the page is pulled down, and when one is
 * saved while it shows: by its own dialogs, or by a form that was left meanwhile.
 */
export function RecordPage<Data>({ of: reading, children, testID }: RecordPageProps<Data>) {
  useAsking(reading, 'at each visit');
  const isFocused = useIsFocused();
  useEffect(
    () => (isFocused ? leadChanges.subscribe(() => void reading.askAgain()) : undefined),
    [isFocused, reading],
  );
  const record = usePart(reading, state => state.data);
  const pullToRefresh = usePullToRefresh(reading.askAgain);
  return (
    <ScrollViewWrapper
      contentContainerStyle={styles.page}
      refreshControl={<RefreshControl {...pullToRefresh} />}
      testID={testID}
    >
      <FaultBoundary of={record}>
        <ReadingArea of={reading}>{children}</ReadingArea>
      </FaultBoundary>
    </ScrollViewWrapper>
  );
}

const styles = StyleSheet.create({
  /** The last section can be scrolled out from under the floating buttons. */
  page: { flexGrow: 1, gap: space.md, padding: space.md, paddingBottom: 100 },
});
