import { StyleSheet, View } from 'react-native';
import { Divider } from '@/widgets/theme/Divider';
import { Text } from '@/widgets/theme/Text';

type DialogTitleProps = { children: string; testID?: string };

export const DialogTitle = ({ children, testID }: DialogTitleProps) => (
  <View style={styles.title}>
    <Text accessibilityRole="header" testID={testID} weight="bold">
      {children}
    </Text>
    <Divider />
  </View>
);

const styles = StyleSheet.create({ title: { gap: 5 } });
