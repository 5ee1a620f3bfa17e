import { usePart } from '@/core/screen/screenStore';
import { useDefineTargets } from '@/features/targets/defineTargets/DefineTargetProvider';
import { InformationCard } from '@/features/targets/defineTargets/InformationCard';
import { PercentageList } from '@/features/targets/defineTargets/PercentageList';
import { generateTargetBasedOnPercentage } from '@/features/targets/modelTargets';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { OverallTarget } from './NonModalWiseAbsoluteTarget';

/** One target, split over all models. */
export function PercentageTarget() {
  const { targetData, modelWiseTargetData, onClickActions } = useDefineTargets();
  const overall = usePart(targetData, state => state);
  const shares = usePart(modelWiseTargetData, state => state);
  return (
    <>
      <OverallTarget />
      <Button
        buttonColorVariant="white-blue-border"
        buttonRounded="sm"
        onPress={() => onClickActions('CHANGE_PERCENTAGE_ALLOCATION')}
        rightIcon={<SvgIcon height={18} icon="Edit" width={18} />}
        testID="change-allocation"
      >
        {t('defineTargets.actions.changePercentageAllocation')}
      </Button>
      <InformationCard title={t('defineTargets.modals.setModelWiseTarget.decimalNumbersRoundedOff')} />
      <PercentageList data={generateTargetBasedOnPercentage(shares, overall)} showsTotal />
    </>
  );
}
