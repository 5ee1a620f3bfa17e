import { ScrollView, StyleSheet } from 'react-native';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';

/** A long text that scrolls in its own box. */
export const LongText = ({ children, testID }: { children: string; testID: string }) => (
  <ScrollView nestedScrollEnabled style={styles.box} testID={testID}>
    <Text style={styles.text}>{children}</Text>
  </ScrollView>
);

const styles = StyleSheet.create({
  box: {
    height: 128,
    flexGrow: 0,
    borderWidth: 1,
    borderColor: lightColors.grey8,
    borderRadius: corner.md,
    backgroundColor: lightColors.white,
  },
  text: { padding: space.md },
});
