import { StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import { _entering, _exiting, AnimatedView } from '@/widgets/layout/LayoutAnimatedView';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

export const AcrossOutletInfo = ({ onClose }: { onClose: () => void }) => (
  <AnimatedView entering={_entering} exiting={_exiting} style={styles.banner}>
    <Text color={lightColors.darkBlue} style={styles.text} variant="h5">
      {t('replicatedLeads.placeholders.acrossOutlet')}
    </Text>
    <ExpoIcons
      accessibilityLabel={t('common.actions.smallClose')}
      color={lightColors.darkBlue}
      iconName="x"
      iconType="FeatherIcons"
      onPress={onClose}
    />
  </AnimatedView>
);

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 20,
    marginTop: 16,
    padding: 14,
    borderRadius: 12,
    backgroundColor: lightColors.lightBlue,
  },
  text: { flex: 1 },
});
