import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { CircularProgress } from '@/widgets/states/CircularProgress';
import { Text, type TextProps } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { type Ring } from './monthRings';

type RingPanelProps = { title: string; rings: Ring[]; color: string; labelVariant?: TextProps['variant'] };

export const RingPanel = ({ title, rings, color, labelVariant }: RingPanelProps) => (
  <View style={styles.panel}>
    <Text accessibilityRole="header" variant="h3" weight="bold">
      {title}
    </Text>
    <View style={styles.rings}>
      {rings.map(({ testID, label, percentage }) => (
        <CircularProgress
          color={color}
          key={testID}
          label={t(label)}
          percentage={percentage}
          radius={60}
          strokeWidth={12}
          testID={testID}
          textLabelProps={{ variant: labelVariant }}
        />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    gap: 16,
    marginHorizontal: 20,
    marginTop: 20,
    padding: 16,
    borderWidth: 1,
    borderColor: lightColors.background3,
    borderRadius: 12,
  },
  rings: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 20 },
});
