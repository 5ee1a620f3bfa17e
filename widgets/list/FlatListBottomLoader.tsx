import { StyleSheet, View } from 'react-native';
import { Loader } from '@/widgets/states/Loader';

/** The last line of a list while its next page is loading. */
export function FlatListBottomLoader({ isBottomLoading }: { isBottomLoading: boolean }) {
  if (!isBottomLoading) return null;
  return (
    <View style={styles.row} testID="list-bottom-loader">
      <Loader />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', padding: 10 },
});
