import { useMemo } from 'react';
import { usePart } from '@/core/screen/screenStore';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';

const stages = {
  current: {
    name: 'currentFollowupStageValue',
    list: 'currentFollowupStageList',
    tick: 'testDriveCheckbox',
    label: 'addFollowUps.placeholders.currentStage',
  },
  next: {
    name: 'nextFollowupStageValue',
    list: 'nextFollowupStageList',
    tick: 'nextFollowupTestDriveCheckbox',
    label: 'createEnquiry.followUpInformation.placeholders.nextFollowUpStage',
  },
} as const;

/**
 * The field for the stage of the current or next follow-up. Some markets have a separate check box for test drives.
 * Only this check box can set the stage to "test drive", and the field is disabled while it is ticked.
 */
export function ContactStageField({ time }: { time: keyof typeof stages }) {
  const { followupInformation, onFollowupInformationChange } = useCreateEnquiry();
  const { name, list, tick, label } = stages[time];
  const isTicked = usePart(followupInformation, state => state[tick]);
  const all = usePart(followupInformation, state => state[list]);
  const isOffered = isTicked || !isOn('TEST_DRIVE_CHECKBOX_FEATURE');
  const offered = useMemo(
    () => (isOffered ? all : all?.filter(({ _id }) => _id !== Config.TEST_DRIVE_ID)),
    [all, isOffered],
  );
  return (
    <ChoiceField
      section={followupInformation}
      onChange={onFollowupInformationChange}
      name={name}
      data={offered}
      label={t(label)}
      mandatory
      disabled={isTicked}
      testID={`followup-information-${time}-followup-stage-dropdown`}
    />
  );
}
