import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { isCallLikeMode, isVisitLikeMode } from '@/features/followups/followupModes';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { DateField } from '@/widgets/form/DateField';
import { RemarksField } from '@/widgets/form/RemarksField';
import { TextField } from '@/widgets/form/TextField';
import { TickField } from '@/widgets/form/TickField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { Text } from '@/widgets/theme/Text';
import { BankField, StageField, StatusField, TestDriveStage, Tick } from './followupFields';
import { type FollowupForm } from './followupForm';
import {
  isBankForStage,
  isBankForStatus,
  isDelayedPurchase,
  isLeadAtBank,
  isRemarkedLoss,
  isRequestToLost,
} from './followupRules';
import { TestDriveDone } from './TestDriveDone';

/**
 * The fields for the current follow-up: how the customer was contacted, what it was about, and the lead's new status.
 */
export function CurrentFollowup({ form }: { form: FollowupForm }) {
  const { data, onAddFollowupDataChange } = form;
  const field = { section: data, onChange: onAddFollowupDataChange };
  const isCall = usePart(data, state => isCallLikeMode(state.currentFollowupModeValue));
  const isVisit = usePart(data, state => isVisitLikeMode(state.currentFollowupModeValue));
  const isDriveDone = usePart(data, state => state.TestDriveCheckbox);
  const hasBankForStatus = usePart(data, isBankForStatus);
  const hasBankForStage = usePart(data, isBankForStage);
  return (
    <View testID="current-followup">
      <Text accessibilityRole="header" style={styles.heading} weight="bold">
        {t('addFollowUps.headings.currentFollowupdetails')}
      </Text>
      <BankTick form={form} />
      <AdaptiveGrid>
        <StatusField form={form} />
        {hasBankForStatus && <BankField form={form} />}
        <ChoiceField
          {...field}
          name="currentFollowupModeValue"
          options="currentFollowupModeList"
          label={t('addFollowUps.placeholders.currentMode')}
          mandatory
          testID="add-followup-current-mode-dropdown"
        />
        {isCall && isOn('CUSTOMER_DIDNT_RECEIVE_CALL') && (
          <TickField
            {...field}
            name="customerDidntReceiveCall"
            label={t('addFollowUps.placeholders.customerDidntReceiveCall')}
            testID="add-followup-call-missed-checkbox"
          />
        )}
        {isVisit && isOn('TEST_DRIVE_CHECKBOX_FEATURE') && (
          <Tick
            form={form}
            isTicked={state => state.TestDriveCheckbox}
            label={t('addFollowUps.placeholders.testDriveDone')}
            onChange={form.onTestDriveDoneChange}
            testID="add-followup-test-drive-done-checkbox"
          />
        )}
        {isDriveDone ? <TestDriveStage time="current" /> : <StageField form={form} time="current" />}
        {hasBankForStage && <BankField form={form} />}
      </AdaptiveGrid>
      {isDriveDone && <TestDriveDone form={form} />}
      <RequestToLost form={form} />
      <RemarksField {...field} testID="add-followup-remarks-input" />
    </View>
  );
}

/**
 * A check box for the customer's bank loan. It first marks the loan as applied for and, at a later follow-up, as
 * approved.
 */
function BankTick({ form }: { form: FollowupForm }) {
  const isAtBank = usePart(form.data, isLeadAtBank);
  if (!isAtBank) {
    return (
      isOn('BANK_APPROVAL') && (
        <Tick
          form={form}
          isTicked={state => idOf(state.currentStatusValue) === Config.IN_PROCESS_BANK_APPLICATION}
          label={t('addFollowUps.headings.inProcess')}
          onChange={form.onBankApplicationChange}
          testID="add-followup-bank-application-checkbox"
        />
      )
    );
  }
  return (
    isOn('IN_PROCESS_BANK_APPLICATION') && (
      <Tick
        form={form}
        isTicked={state => idOf(state.currentStatusValue) === Config.BANK_APPROVED}
        label={t('addFollowUps.headings.bankApproval')}
        onChange={form.onBankApprovalChange}
        testID="add-followup-bank-approval-checkbox"
      />
    )
  );
}

/** The fields for the reason why the lead is to be marked as lost. */
function RequestToLost({ form }: { form: FollowupForm }) {
  const field = { section: form.data, onChange: form.onAddFollowupDataChange };
  const isLost = usePart(form.data, isRequestToLost);
  const isDelayed = usePart(form.data, isDelayedPurchase);
  const isRemarked = usePart(form.data, isRemarkedLoss);
  const isOtherModel = usePart(
    form.data,
    state => idOf(state.requestToLostReasonValue) === Config.REQ_LOST_MODEL_CHOOSE_ID,
  );
  if (!isLost) return null;
  return (
    <AdaptiveGrid>
      <ChoiceField
        {...field}
        name="requestToLostReasonValue"
        options="requestToLostReasonList"
        label={t('addFollowUps.placeholders.requestToLostReasons')}
        mandatory
        testID="add-followup-lost-reason-dropdown"
      />
      {isDelayed && (
        <DateField
          section={form.data}
          onChange={() => form.onAddFollowupDataChange('REQUEST_TO_LOST_DELAYED_DATE', null)}
          name="requestToLostWithDelayedDate"
          label={t('addFollowUps.placeholders.requestToLostWithDelayedDate')}
          mandatory
          onPress={form.onRequestToLostDelayedDateClick}
          testID="add-followup-delayed-purchase-date"
        />
      )}
      {isRemarked && (
        <TextField
          {...field}
          name="requestToLostReason"
          label={t(
            isOtherModel
              ? 'addFollowUps.placeholders.requestToModelChoose'
              : 'addFollowUps.placeholders.requestToLostReason',
          )}
          mandatory
          testID="add-followup-lost-remark-input"
        />
      )}
    </AdaptiveGrid>
  );
}

const styles = StyleSheet.create({
  heading: { paddingVertical: 8 },
});
