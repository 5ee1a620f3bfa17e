import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { DropDown } from '@/widgets/dropdowns/DropDown';
import { DialogButtons } from '@/widgets/modals/DialogButtons';
import { DialogWindow } from '@/widgets/modals/DialogWindow';
import { Text } from '@/widgets/theme/Text';
import { type MonthlyTargetsScreen } from './createMonthlyTargets';
import { setsModels } from './monthlyTargetsRules';
import { type TargetChoice } from './monthlyTargetsState';

type CopyDataForProps = { screen: MonthlyTargetsScreen };

/** Asks whose target of the previous month should be copied. */
export const CopyDataFor = ({ screen }: CopyDataForProps) =>
  usePart(screen.choices, state => state.isCopyOpen) && <CopyDialog screen={screen} />;

function CopyDialog({ screen }: CopyDataForProps) {
  const { choices, closeCopy, onCopyDataForSubmit } = screen;
  const employeeList = usePart(choices, state => state.employeeList);
  const modelList = usePart(choices, state => state.modelList);
  const [choice, setChoice] = useState<TargetChoice>({ employeeValue: null, modelValue: null });
  return (
    <DialogWindow
      closeOnBackgroundClick
      containerStyle={styles.card}
      onClose={closeCopy}
      testID="copy-target"
    >
      <Text accessibilityRole="header" weight="bold">
        {t('defineTargets.headings.copyDataFor')}
      </Text>
      <DropDown
        data={employeeList}
        label={t('defineTargets.placeholders.employee')}
        onChange={employeeValue => setChoice({ ...choice, employeeValue })}
        testID="copy-target-employee"
        value={choice.employeeValue}
      />
      {setsModels() && (
        <DropDown
          data={modelList}
          label={t('defineTargets.placeholders.model')}
          onChange={modelValue => setChoice({ ...choice, modelValue })}
          testID="copy-target-model"
          value={choice.modelValue}
        />
      )}
      <DialogButtons
        back={{
          label: t('defineTargets.actions.cancel'),
          onPress: closeCopy,
          testID: 'copy-target-cancel',
        }}
        onward={{
          label: t('defineTargets.actions.submit'),
          onPress: () => void onCopyDataForSubmit(choice),
          testID: 'copy-target-submit',
        }}
      />
    </DialogWindow>
  );
}

const styles = StyleSheet.create({ card: { width: 420, paddingHorizontal: 20 } });
