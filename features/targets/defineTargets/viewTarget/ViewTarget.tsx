import { StyleSheet, View } from 'react-native';
import { getFormattedDateTimeWithoutConvertingTimeZone } from '@/core/dates/dates';
import { usePart } from '@/core/screen/screenStore';
import { useDefineTargets } from '@/features/targets/defineTargets/DefineTargetProvider';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { FormPage } from '@/widgets/form/FormPage';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { DialogButtons } from '@/widgets/modals/DialogButtons';
import { DatePickerInput } from '@/widgets/pickers/DatePickerInput';
import { Text } from '@/widgets/theme/Text';
import { DefinedTargets } from './DefinedTargets';

/** Shows the saved targets of a month, added up for the chosen people and models. */
export function ViewTarget() {
  const { lists, onClickActions, onClearViewTargetData, onSearchViewTargetData } = useDefineTargets();
  return (
    <FormPage lists={lists} testID="view-target">
      <Choices />
      <DialogButtons
        back={{
          label: t('common.actions.clear'),
          onPress: () => void onClearViewTargetData(),
          testID: 'view-target-clear',
        }}
        onward={{
          label: t('common.actions.search'),
          onPress: () => void onSearchViewTargetData(),
          testID: 'view-target-search',
        }}
      />
      <View style={styles.heading}>
        <Text accessibilityRole="header" style={styles.title} weight="bold">
          {t('defineTargets.headings.definedTargets')}
        </Text>
        <Button
          buttonColorVariant="primaryRed"
          buttonRounded="sm"
          onPress={() => onClickActions('EDIT_TARGET')}
          testID="view-target-edit"
        >
          {t('defineTargets.actions.edit')}
        </Button>
      </View>
      <DefinedTargets />
    </FormPage>
  );
}

function Choices() {
  const { targetInformation, viewTargetData, onViewTargetDataChange, selectViewMonth } = useDefineTargets();
  const choice = { section: viewTargetData, onChange: onViewTargetDataChange };
  const month = usePart(viewTargetData, state => state.dateRange.fromDate);
  const members = usePart(targetInformation, state => state.memberList);
  const models = usePart(targetInformation, state => state.modelList);
  // Show the model field if the month's targets were set by model, and also as long as a model is chosen.
  const hasModels = usePart(
    viewTargetData,
    ({ savedEnquiryConfiguration, modelValue }) =>
      savedEnquiryConfiguration?.isModelWiseTarget || !!modelValue?.selectedList.length,
  );
  return (
    <AdaptiveGrid>
      <DatePickerInput
        label={t('defineTargets.placeholders.selectMonth')}
        mandatory
        onPress={selectViewMonth}
        testID="view-target-month"
        type="MONTH_SELECTION"
        value={getFormattedDateTimeWithoutConvertingTimeZone(month, 'MONTH_SELECTION')}
      />
      <ChoiceField
        {...choice}
        data={members}
        label={t('defineTargets.placeholders.teamLeadSalesExecutive')}
        mandatory
        multiSelect
        name="memberValue"
        testID="view-target-members"
      />
      {hasModels && (
        <ChoiceField
          {...choice}
          data={models}
          label={t('defineTargets.placeholders.model')}
          mandatory
          multiSelect
          name="modelValue"
          testID="view-target-models"
        />
      )}
    </AdaptiveGrid>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 12 },
  title: { flex: 1 },
});
