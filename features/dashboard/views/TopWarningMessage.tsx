import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFeatureDisabled } from '@/core/settings/featureGates';
import { useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { signal } from '@/widgets/theme/tokens';

/**
 * The warning that nearly everything is locked because follow-ups are overdue. After the user has closed it, it appears
 * again when the number of overdue follow-ups changes.
 */
export function TopWarningMessage() {
  const overdue = useAppSelector(state => state.dashboardScreen.dashboardData.enquiryFollowupDue);
  return useFeatureDisabled('DASHBOARD-DISABLE-TOP-TEXT') && <Warning key={overdue} />;
}

function Warning() {
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed) return null;
  return (
    <View style={styles.strip} testID="dashboard-overdue-warning">
      <Text color={signal.alert} style={styles.text} variant="h5">
        {t('common.errors.followupDueWarning')}
      </Text>
      <ExpoIcons
        accessibilityLabel={t('common.actions.smallClose')}
        iconName="close"
        iconSize={20}
        iconType="AntDesign"
        onPress={() => setIsClosed(true)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 10,
    backgroundColor: lightColors.lightOrange2,
  },
  text: { flex: 1 },
});
