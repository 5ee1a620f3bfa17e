import { getFormatedDate } from '@/core/dates/dates';
import { usePart } from '@/core/screen/screenStore';
import { useDefineTargets } from '@/features/targets/defineTargets/DefineTargetProvider';
import { isAbsoluteTarget } from '@/features/targets/defineTargets/targetInformation';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { FieldAnchor } from '@/widgets/form/FieldAnchor';
import { CheckBox } from '@/widgets/inputs/CheckBox';
import { Input } from '@/widgets/inputs/Input';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { DatePickerInput } from '@/widgets/pickers/DatePickerInput';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { DismissibleNoteBanner } from './DismissibleNoteBanner';

const twoOnTablets = { small: 1, medium: 2, large: 2 };

/**
 * The fields for the people and the month that get targets, and for how these targets are set: by model or for all
 * models together.
 */
export function BasicInformation({ disabled = false }: { disabled?: boolean }) {
  const { targetInformation, savedEnquiry, onTargetInformationChange, selectMonth } = useDefineTargets();
  const month = usePart(targetInformation, state => state.dateRange.fromDate);
  return (
    <>
      <AdaptiveGrid columns={twoOnTablets}>
        <FieldAnchor name="dateRange">
          <DatePickerInput
            disabled={disabled}
            label={t('defineTargets.placeholders.selectMonth')}
            mandatory
            onPress={selectMonth}
            testID="set-target-month"
            type="MONTH_SELECTION"
            value={getFormatedDate(month, 'MONTH_SELECTION')}
          />
        </FieldAnchor>
        <ChoiceField
          disabled={disabled}
          label={t('defineTargets.placeholders.teamLeadSalesExecutive')}
          mandatory
          multiSelect
          name="memberValue"
          onChange={onTargetInformationChange}
          options="memberList"
          section={targetInformation}
          testID="set-target-members"
        />
      </AdaptiveGrid>
      <ResourceView of={savedEnquiry}>
        {saved => <Approach disabled={disabled} isMonthSet={saved.length > 0} />}
      </ResourceView>
    </>
  );
}

/**
 * The fields for how targets are set: by model or for all models together, and as amounts or percentages. They can't be
 * changed once the month has targets.
 */
function Approach({ disabled, isMonthSet }: { disabled: boolean; isMonthSet: boolean }) {
  const { targetInformation, onTargetInformationChange } = useDefineTargets();
  const isByModel = usePart(targetInformation, state => state.isModelViseTarget);
  return (
    <>
      <CheckBox
        checked={isByModel}
        disabled={disabled || isMonthSet}
        label={t('defineTargets.placeholders.isModelWiseTarget')}
        labelProps={{ variant: 'h5' }}
        setChecked={value => onTargetInformationChange('IS_MODEL_VISE_TARGET', value)}
        testID="set-target-by-model"
      />
      {isByModel && (
        <AdaptiveGrid columns={twoOnTablets}>
          <ChoiceField
            disabled={disabled || isMonthSet}
            label={t('defineTargets.placeholders.modelWiseTargetDefinitionApproach')}
            mandatory
            name="targetDefinitionApproachValue"
            onChange={onTargetInformationChange}
            options="targetDefinitionApproachList"
            searchEnable={false}
            section={targetInformation}
            testID="set-target-approach"
          />
          <Models disabled={disabled} />
        </AdaptiveGrid>
      )}
      {isMonthSet && <DismissibleNoteBanner message={t('defineTargets.info.targetConfigurationNote')} />}
    </>
  );
}

/** The choice of models. It is fixed to "all" if the models share the overall target by percentage. */
function Models({ disabled }: { disabled: boolean }) {
  const { targetInformation, onTargetInformationChange } = useDefineTargets();
  const areChosen = usePart(
    targetInformation,
    ({ targetDefinitionApproachValue: approach }) =>
      !approach?.selectedList.length || isAbsoluteTarget(approach),
  );
  const label = t('defineTargets.placeholders.model');
  if (!areChosen) return <Input disabled label={label} value={t('defineTargets.labels.all')} />;
  return (
    <ChoiceField
      disabled={disabled}
      label={label}
      mandatory
      multiSelect
      name="modelValue"
      onChange={onTargetInformationChange}
      options="modelList"
      section={targetInformation}
      testID="set-target-models"
    />
  );
}
