import { StyleSheet, View } from 'react-native';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';

type SheetTitleProps = { title: string; subTitle?: string };

/** The title of a sheet and, if needed, an explanation of its choices. */
export const SheetTitle = ({ title, subTitle }: SheetTitleProps) => (
  <View style={styles.title}>
    <Text accessibilityRole="header" weight="bold">
      {title}
    </Text>
    {subTitle && (
      <Text color={lightColors.typographyLightGrey} variant="h5">
        {subTitle}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({ title: { gap: space.sm, paddingBottom: space.md } });
