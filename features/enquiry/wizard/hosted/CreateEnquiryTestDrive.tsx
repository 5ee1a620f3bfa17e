import { dayOf } from '@/core/dates/dates';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { TestDrive } from '@/features/followups/testDrive/form/TestDrive';
import { type TestDriveProps } from '@/features/followups/testDrive/form/testDriveForm';

/**
 * Shows the test-drive form in place of the follow-up step. When the form is submitted, its data is copied into the
 * follow-up step.
 */
export function CreateEnquiryTestDrive() {
  const wizard = useCreateEnquiry();
  const { followupInformation, testDriveDetails: drive, vehicleInformation } = wizard;
  const close = () => wizard.onFollowupInformationChange('FOLLOWUP_TYPE', 'GENERAL');

  const takeOver: TestDriveProps['onSubmit'] = ({ testDriveDetails, addFollowupData: outcome }) => {
    wizard.onLikelyPurchaseDateConfirm(dayOf(outcome.likelyPurchaseDate));
    const { comment } = followupInformation.read();
    followupInformation.write({
      currentFollowupModeValue: outcome.currentFollowupModeValue,
      currentFollowupStageValue: outcome.currentFollowupStageValue,
      nextFollowupModeValue: outcome.nextFollowupModeValue,
      nextFollowupStageValue: outcome.nextFollowupStageValue,
      nextFollowUpDateAndTime: outcome.nextFollowUpDateAndTime,
      // Keep the comment that was entered before the drive.
      comment: [comment, outcome.remarks].filter(text => text.trim()).join('\n'),
    });
    drive.write(testDriveDetails);
    close();
  };

  return (
    <TestDrive
      onCancel={close}
      onSubmit={takeOver}
      testDriveType="CREATE_ENQUIRY"
      vehicleInformation={vehicleInformation.read()}
    />
  );
}
