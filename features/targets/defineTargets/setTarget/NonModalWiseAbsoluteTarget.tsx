import { useDefineTargets } from '@/features/targets/defineTargets/DefineTargetProvider';
import { t } from '@/i18n/i18n';
import { Text } from '@/widgets/theme/Text';
import { TargetLink } from './TargetLink';

/** One target for all models together. */
export const NonModalWiseAbsoluteTarget = () => (
  <>
    <Text accessibilityRole="header" weight="bold">
      {t('defineTargets.headings.defineTargetsAbsoluteValue')}
    </Text>
    <OverallTarget />
  </>
);

export function OverallTarget() {
  const { onClickActions } = useDefineTargets();
  return (
    <TargetLink
      isSet
      onPress={() => onClickActions('VIEW_TARGET_NON_MODAL_WISE_ABSOLUTE')}
      testID="overall-target"
      title={t('defineTargets.headings.overallTarget')}
    />
  );
}
