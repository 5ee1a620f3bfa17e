import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getFormatedDate } from '@/core/dates/dates';
import { isTeamLead } from '@/core/people/people';
import { goBack } from '@/core/screen/goBack';
import { usePart } from '@/core/screen/screenStore';
import { useNetworkReturn } from '@/core/screen/useNetworkReturn';
import { TargetNumbers } from '@/features/targets/TargetNumbers';
import { t } from '@/i18n/i18n';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { DropDown } from '@/widgets/dropdowns/DropDown';
import { FieldAnchor } from '@/widgets/form/FieldAnchor';
import { FormPage } from '@/widgets/form/FormPage';
import { CheckBox } from '@/widgets/inputs/CheckBox';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { DialogButtons } from '@/widgets/modals/DialogButtons';
import { DateInputField } from '@/widgets/pickers/DateInputField';
import { ResourceErrorNotice } from '@/widgets/resource/ResourceView';
import { LoadingWrapper } from '@/widgets/states/LoadingWrapper';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { CopyDataFor } from './CopyDataFor';
import { createMonthlyTargets, type MonthlyTargetsScreen } from './createMonthlyTargets';
import { setsModels } from './monthlyTargetsRules';

/** The form for a month's targets, for several people and models at once. */
export function DefineTargets() {
  const [screen] = useState(createMonthlyTargets);
  const isSavedLoading = usePart(screen.saved, state => state.isLoading);
  const isCopyLoading = usePart(screen.copy, state => state.isLoading);
  useNetworkReturn(screen.saved.requireData);
  return (
    <View style={globalStyles.container}>
      <FormPage lists={screen.lists} testID="monthly-targets">
        <Choices screen={screen} />
        <Text accessibilityRole="header" weight="bold">
          {t('defineTargets.headings.setTargetsHere')}
        </Text>
        <ResourceErrorNotice of={screen.saved} />
        <View>
          <LoadingWrapper loading={isSavedLoading || isCopyLoading}>
            <TargetNumbers section={screen.targetData} />
          </LoadingWrapper>
        </View>
      </FormPage>
      <View style={styles.footer}>
        <DialogButtons
          back={{
            label: t('defineTargets.actions.cancel'),
            onPress: goBack,
            testID: 'monthly-targets-cancel',
          }}
          onward={{
            label: t('defineTargets.actions.submit'),
            onPress: () => void screen.onSubmitClick(),
            testID: 'monthly-targets-submit',
          }}
        />
      </View>
      <CopyDataFor screen={screen} />
      <ChatBot bottom={30} right={20} />
    </View>
  );
}

function Choices({ screen }: { screen: MonthlyTargetsScreen }) {
  const { employeeList, employeeValue, modelList, modelValue, month, isCopied } = usePart(
    screen.choices,
    state => state,
  );
  return (
    <AdaptiveGrid columns={{ small: 1, medium: 2, large: 2 }}>
      <FieldAnchor name="employeeValue">
        <DropDown
          data={employeeList}
          isMultipleSelect
          isSearchEnable
          label={t(
            isTeamLead()
              ? 'defineTargets.placeholders.salesExecutive'
              : 'defineTargets.placeholders.teamLeadSalesExecutive',
          )}
          onChange={screen.onEmployeeChange}
          testID="monthly-targets-members"
          value={employeeValue}
        />
      </FieldAnchor>
      {setsModels() && (
        <FieldAnchor name="modelValue">
          <DropDown
            data={modelList}
            isMultipleSelect
            label={t('defineTargets.placeholders.model')}
            onChange={screen.onModelChange}
            testID="monthly-targets-models"
            value={modelValue}
          />
        </FieldAnchor>
      )}
      <DateInputField
        label={t('defineTargets.placeholders.selectMonth')}
        onPress={screen.selectMonth}
        testID="monthly-targets-month"
        type="MONTH_SELECTION"
        value={getFormatedDate(month.fromDate, 'MONTH_SELECTION')}
      />
      <CheckBox
        checked={isCopied}
        label={t('defineTargets.placeholders.copyDataFromLastMonth')}
        labelProps={{ variant: 'h5' }}
        setChecked={screen.onCopyBoxChange}
        testID="monthly-targets-copy"
      />
    </AdaptiveGrid>
  );
}

const styles = StyleSheet.create({ footer: { padding: space.lg } });
