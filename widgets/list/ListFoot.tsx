import { StyleSheet } from 'react-native';
import { NotRenewed } from '@/widgets/states/NotRenewed';
import { FlatListBottomLoader } from './FlatListBottomLoader';

type ListFootProps = {
  list: { isNextPageLoading: boolean; nextPageFailure?: string };
  onRetry: () => Promise<unknown>;
};

/** Under the last row: the next page is on its way, or couldn't be had. */
export const ListFoot = ({ list: { isNextPageLoading, nextPageFailure }, onRetry }: ListFootProps) =>
  nextPageFailure ? (
    <NotRenewed onRetry={onRetry} style={styles.failure} text={nextPageFailure} />
  ) : (
    <FlatListBottomLoader isBottomLoading={isNextPageLoading} />
  );

// In line with the cards.
const styles = StyleSheet.create({ failure: { marginHorizontal: 6 } });
