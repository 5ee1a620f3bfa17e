import { StyleSheet, View } from 'react-native';
import { NoRows } from '@/widgets/list/NoRows';
import { type PagedListState } from '@/widgets/list/pagedList';
import { EmptyList } from '@/widgets/states/EmptyList';
import { Loader } from '@/widgets/states/Loader';

type EmptyRowsProps = { list: PagedListState<unknown, unknown>; onRetry: () => void };

/** Shown below the sections of the home screen while there are no rows. */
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
