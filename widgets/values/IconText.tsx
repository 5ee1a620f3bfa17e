import { StyleSheet, View } from 'react-native';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';

type IconTextProps = {
  /** Name of a Feather icon that shows what kind of text it is, such as a phone number */
  icon: string;
  text: string;
  testID?: string;
};

/** A value with an icon instead of a label, such as a phone number. */
export const IconText = ({ icon, text, testID }: IconTextProps) => (
  <View style={styles.row}>
    <ExpoIcons color={lightColors.grey4} iconName={icon} iconSize={18} iconType="FeatherIcons" />
    <Text style={styles.text} testID={testID} variant="h5">
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md, paddingVertical: space.md },
  text: { flex: 1 },
});
