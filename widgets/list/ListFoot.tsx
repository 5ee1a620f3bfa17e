import { StyleSheet } from 'react-native';
import { usePart, type ReadonlyStore } from '@/core/screen/screenStore';
import { LoadErrorNotice } from '@/widgets/states/LoadErrorNotice';
import { FlatListBottomLoader } from './FlatListBottomLoader';

type ListFootProps = {
  list: ReadonlyStore<{ isNextPageLoading: boolean; nextPageFailure?: string }> & {
    loadNextPage: () => Promise<unknown>;
  };
};

/** Shown below the last row while the next page is loading, or when it couldn't be loaded. */
export function ListFoot({ list }: ListFootProps) {
  const isLoading = usePart(list, state => state.isNextPageLoading);
  const failure = usePart(list, state => state.nextPageFailure);
  return failure ? (
    <LoadErrorNotice onRetry={list.loadNextPage} style={styles.failure} text={failure} />
  ) : (
    <FlatListBottomLoader isBottomLoading={isLoading} />
  );
}

// Lines up with the cards.
const styles = StyleSheet.create({ failure: { marginHorizontal: 6 } });
