import { StyleSheet } from 'react-native';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

/** Adds one more of what stands above it. */
export const AddLink = ({
  label,
  onPress,
  testID,
}: {
  label: string;
  onPress: () => void;
  testID: string;
}) => (
  <Pressable onPress={onPress} style={styles.link} testID={testID}>
    <ExpoIcons iconType="AntDesign" iconName="plus" iconSize={16} color={lightColors.primary} />
    <Text color={lightColors.primary} variant="h5" weight="bold">
      {label}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 4, minHeight: 44 },
});
