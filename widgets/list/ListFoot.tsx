import { StyleSheet } from 'react-native';
import { usePart, type ReadonlyStore } from '@/core/screen/screenStore';
import { LoadErrorNotice } from '@/widgets/states/LoadErrorNotice';
import { FlatListBottomLoader } from './FlatListBottomLoader';

type ListFootProps = {
  list: ReadonlyStore<{ isNextPageLoading: boolean; nextPageFailure?: string }> & {
    loadNextPage: () => Promise<unknown>;
  };
};

/**
 * Shown below the last row of a list: a spinner while the next page is loading, or a notice that it couldn't be loaded.
 */
export function ListFoot({ list }: ListFootProps) {
  const isLoading = usePart(list, state => state.isNextPageLoading);
  const failure = usePart(list, state => state.nextPageFailure);
  return failure ? (
    <LoadErrorNotice onRetry={list.loadNextPage} style={styles.failure} text={failure} />
  ) : (
    <FlatListBottomLoader isBottomLoading={isLoading} />
  );
}

// The margin makes the notice line up with the cards above.
const styles = StyleSheet.create({ failure: { marginHorizontal: 6 } });
