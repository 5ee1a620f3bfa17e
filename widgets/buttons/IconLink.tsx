import { StyleSheet } from 'react-native';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';

type IconLinkProps = {
  icon: 'plus' | 'delete';
  label: string;
  onPress: () => void;
  color?: string;
  testID: string;
};

/** A link with an icon, for example to add or remove a form's fields. It is aligned to the end of its line. */
export const IconLink = ({ icon, label, onPress, color = lightColors.primary, testID }: IconLinkProps) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={styles.link} testID={testID}>
    <ExpoIcons color={color} iconName={icon} iconSize={16} iconType="AntDesign" />
    <Text color={color} variant="h5" weight="bold">
      {label}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: space.sm,
    minHeight: 44,
  },
});
