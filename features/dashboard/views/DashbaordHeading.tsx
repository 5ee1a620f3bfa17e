import { StyleSheet, View } from 'react-native';
import { openOnce } from '@/core/screen/openOnce';
import { useFeatureDisabled } from '@/core/settings/featureGates';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

/** A section's title, with a button that opens the page about the month's performance. */
export function DashbaordHeading({ title }: { title: string }) {
  const isLocked = useFeatureDisabled('DASHBOARD-SCHEDULED-TASKS-LIST');
  if (!isOn('VIEW_PERFORMANCE_BUTTON_DASHBOARD')) return null;
  return (
    <View style={[globalStyles.flexRowAlignCenterJustifyBetween, styles.row]}>
      <Text accessibilityRole="header" variant="h3" weight="bold">
        {title}
      </Text>
      <ExpoIcons
        accessibilityLabel={t('common.topheaders.viewPerformance')}
        color={lightColors.primary}
        iconName="chart-line-variant"
        iconSize={24}
        iconType="MaterialCommunityIcons"
        onPress={() => {
          if (!isLocked) openOnce('/(protectedStack)/view-performance');
        }}
        testID="dashboard-view-performance"
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 20, paddingTop: 20 } });
