import { router } from 'expo-router';
import { getNextFollowupDate } from '@/core/dates/dates';
import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { type createFollowupStep } from '@/features/enquiry/followup/followupStep';
import { type createPersonalStep } from '@/features/enquiry/personal/personalStep';
import { showEnquiries } from '@/features/enquiry/submit/enquirySubmission';
import { withVehicleNames } from '@/features/enquiry/vehicle/vehicleNames';
import { type createVehicleStep } from '@/features/enquiry/vehicle/vehicleStep';
import { EnquiryStep } from '@/features/enquiry/wizard/enquiryProgress';
import { type EnquirySections } from '@/features/enquiry/wizard/enquirySections';
import { type EnquiryStepper } from '@/features/enquiry/wizard/enquiryStepper';
import { belongsToSomebodyElse } from '@/features/enquiryDetails/ownership';
import { variantFault } from '@/features/followups/leadModels';
import { createFollowupPost, type Followup } from '@/features/followups/postFollowup';
import { isOvertaken } from '@/features/leads/overtaken';
import { t } from '@/i18n/i18n';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { passes } from '@/widgets/form/passes';
import { submission } from '@/widgets/form/submission';
import { type Leave } from '@/widgets/form/useFreshForm';

type Wizard = EnquiryStepper &
  Pick<ReturnType<typeof createFollowupStep>['actions'], 'onFollowupInformationChange'> &
  Pick<ReturnType<typeof createPersonalStep>['actions'], 'preFillPersonalInformation'> &
  Pick<ReturnType<typeof createVehicleStep>['actions'], 'preFillVehicleInformation'> & { leave: Leave };

/** If the existing enquiry's owner is unknown, its page finds out whether the user may see it. */
const isHidden = (existing: EnquiryRecord | null) => !!existing?.owner_id && belongsToSomebodyElse(existing);

/** Creates the actions of the dialogs that appear if the customer already has an enquiry. */
export function createExistingEnquiry(sections: EnquirySections, wizard: Wizard) {
  const { configuratorInformation, followupInformation, modalStateInformation } = sections;
  const { otpInformation, personalInformation } = sections;

  const postFollowup = createFollowupPost();

  const openExistingEnquiry = () => {
    const id = modalStateInformation.read().duplicateEnquiryDetails?._id ?? '';
    modalStateInformation.change({ type: 'CLOSE' });
    wizard.leave(() =>
      router.replace({ pathname: '/(protectedStack)/enquiry-details/[id]', params: { id } }),
    );
  };

  /**
   * Closes the dialog about the existing enquiry, which isn't shown again until the email address or phone number
   * changes. If the customer has configured vehicles online, a list of them is shown next.
   */
  function decide() {
    modalStateInformation.change({ type: 'CHECK_FOR_DUPLICATE', value: false });
    const hasConfigurations =
      isOn('ENQUIRY_CONFIGURATOR') && configuratorInformation.read().configutorData.length > 0;
    modalStateInformation.change(
      hasConfigurations ? { type: 'OPEN', value: 'CONFIGURATIONS' } : { type: 'CLOSE' },
    );
  }

  return {
    openExistingEnquiry,
    createNewEnquiry: decide,

    /**
     * Opens the existing enquiry instead of creating a second one. If the user may not see it, or it was found in a
     * later step, only closes the dialog.
     */
    cancelNewEnquiry() {
      const { closeModalOnPressCancel, duplicateEnquiryDetails: existing } = modalStateInformation.read();
      if (!closeModalOnPressCancel && !isHidden(existing)) return openExistingEnquiry();
      // The phone number may be mistyped, so keep the form. Don't ask again until the number is corrected.
      modalStateInformation.change({ type: 'CHECK_FOR_DUPLICATE', value: false });
      modalStateInformation.change({ type: 'CLOSE' });
    },

    takeOverExistingData: submission(async () => {
      const { duplicateEnquiryDetails } = modalStateInformation.read();
      const existing = duplicateEnquiryDetails && (await withVehicleNames(duplicateEnquiryDetails));
      decide();
      if (!existing) return;
      const { mobileNumber, email } = personalInformation.read();
      wizard.preFillPersonalInformation({
        ...existing,
        // If the existing enquiry has no phone number or email address, keep the one that the user has entered.
        Phone: existing.Phone || mobileNumber,
        Email: existing.Email || email,
      });
      wizard.preFillVehicleInformation(existing);
      // Remove the online configuration and the quotation, because they belong to the vehicle that was just replaced.
      configuratorInformation.change({ type: 'RESET_CONFIGURATION' });
      followupInformation.change({ type: 'QUOTATION_DETAILS', value: null });
      otpInformation.change({ type: 'REMOVE_VERIFICATION' });
      wizard.onFollowupInformationChange('NEXT_FOLLOW_UP_DATE_AND_TIME', getNextFollowupDate());
      // If the user is already in the consent step, go back to the start, so that they check the replaced data.
      if (sections.progress.read().currentStep >= EnquiryStep.CONSENT)
        wizard.onStepperChange('JUMP_TO_START');
    }),

    /**
     * Requests that a lost enquiry be reopened, instead of creating a new one. Then opens this enquiry if the user may
     * see it, otherwise the list of enquiries.
     */
    reopenEnquiry: submission(async () => {
      const enquiry = modalStateInformation.read().duplicateEnquiryDetails;
      if (!enquiry || !passes([variantFault(enquiry)])) return;
      modalStateInformation.change({ type: 'CLOSE' });
      const request: Followup = {
        id: enquiry._id,
        enquiry_id: enquiry.enquiry_id,
        status: Config.REQUEST_TO_REOPEN_ID,
        auto: getValueFromGrowthBook('FOLLOWUP_AUTO_VALUE'),
      };
      const result = await postFollowup(request, [enquiry.status ?? Config.LOST_ID]);
      if (result.error) {
        const value = isOvertaken(result) ? 'OPEN_ENQUIRY_EXISTS' : 'LOST_ENQUIRY_EXISTS';
        return modalStateInformation.change({ type: 'OPEN', value });
      }
      toast.success(t('createEnquiry.duplicateEnquiry.info.requestToReOpen'));
      if (isHidden(enquiry)) wizard.leave(showEnquiries);
      else openExistingEnquiry();
    }),
  };
}
