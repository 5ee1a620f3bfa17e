import { StyleSheet, View } from 'react-native';
import { NoRows } from '@/widgets/list/NoRows';
import { type PagedListState } from '@/widgets/list/pagedList';
import { EmptyList } from '@/widgets/states/EmptyList';
import { Loader } from '@/widgets/states/Loader';

type EmptyRowsProps = { list: PagedListState<unknown, unknown>; onRetry: () => void };

/** Takes the place of the home screen's list while the list is loading, has failed to load or is empty. */
export const EmptyRows = ({ list, onRetry }: EmptyRowsProps) => (
  <View style={styles.place}>
    {list.isLoading || !(list.failure || list.body) ? (
      <Loader />
    ) : list.failure ? (
      <NoRows failure={list.failure} onRetry={onRetry} />
    ) : (
      <EmptyList />
    )}
  </View>
);

const styles = StyleSheet.create({ place: { minHeight: 200, justifyContent: 'center' } });
