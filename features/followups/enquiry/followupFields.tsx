import { useMemo } from 'react';
import { usePart } from '@/core/screen/screenStore';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { DropDownV2 } from '@/widgets/dropdowns/DropDownV2';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { CheckBox } from '@/widgets/inputs/CheckBox';
import { type FollowupForm } from './followupForm';
import { type AddFollowupData } from './followupState';

// Fields of the general follow-up that need more than a plain input.

type TickProps = {
  form: FollowupForm;
  isTicked: (data: AddFollowupData) => boolean;
  onChange: (isTicked: boolean) => void;
  label: string;
  testID: string;
};

export const Tick = ({ form, isTicked, onChange, label, testID }: TickProps) => (
  <CheckBox
    checked={usePart(form.data, isTicked)}
    label={label}
    labelProps={{ variant: 'h5' }}
    setChecked={onChange}
    testID={testID}
  />
);

/**
 * The field for the lead's status. It offers the status that follows from the purchase date, and those that can be
 * chosen for any date.
 */
export function StatusField({ form }: { form: FollowupForm }) {
  const ofDate = usePart(form.data, state => state.currentStatusList);
  const others = usePart(form.data, state => state.leadStatusList);
  const statuses = useMemo(() => ofDate && others && [...ofDate, ...others], [ofDate, others]);
  return (
    <ChoiceField
      section={form.data}
      onChange={form.onAddFollowupDataChange}
      name="currentStatusValue"
      data={statuses}
      label={t('addFollowUps.placeholders.currentStatus')}
      mandatory
      testID="add-followup-current-status-dropdown"
    />
  );
}

/**
 * The drop-down for the customer's bank. It appears after the status field or the stage field if the chosen status or
 * stage requires a bank. Both places show the same bank.
 */
export const BankField = ({ form }: { form: FollowupForm }) => (
  <ChoiceField
    section={form.data}
    onChange={form.onAddFollowupDataChange}
    name="bankValue"
    options="bankList"
    label={t('addFollowUps.placeholders.selectBank')}
    mandatory
    testID="add-followup-bank-dropdown"
  />
);

const stageFields = {
  current: {
    name: 'currentFollowupStageValue',
    list: 'currentFollowupStageList',
    label: 'addFollowUps.placeholders.currentStage',
  },
  next: {
    name: 'nextFollowupStageValue',
    list: 'nextFollowupStageList',
    label: 'addFollowUps.placeholders.nextFollowUpStage',
  },
} as const;

/**
 * The field for the stage of a follow-up. If test drives have their own check boxes in this market, this field doesn't
 * offer the test-drive stage.
 */
export function StageField({ form, time }: { form: FollowupForm; time: keyof typeof stageFields }) {
  const { name, list, label } = stageFields[time];
  const stages = usePart(form.data, state => state[list]);
  const hasTicks = isOn('TEST_DRIVE_CHECKBOX_FEATURE');
  const offered = useMemo(
    () => (hasTicks ? stages?.filter(({ _id }) => _id !== Config.TEST_DRIVE_ID) : stages),
    [hasTicks, stages],
  );
  return (
    <ChoiceField
      section={form.data}
      onChange={form.onAddFollowupDataChange}
      name={name}
      data={offered}
      label={t(label)}
      mandatory
      testID={`add-followup-${time}-stage-dropdown`}
    />
  );
}

type TestDriveStageProps = { time: keyof typeof stageFields; mandatory?: boolean };

/** Shown instead of the stage field when a test drive is ticked, because no other stage can be chosen then. */
export const TestDriveStage = ({ time, mandatory }: TestDriveStageProps) => (
  <DropDownV2
    disabled
    mandatory={mandatory}
    label={t(stageFields[time].label)}
    testID={`add-followup-${time}-stage`}
    value={{ selectedList: [], text: t('enquiryDetails.headings.testDrive') }}
  />
);
