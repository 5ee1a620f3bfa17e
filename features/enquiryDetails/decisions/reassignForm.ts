import { dayOf } from '@/core/dates/dates';
import { typeAndValue } from '@/core/screen/fieldReducer';
import { createSection } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { selectFromTheList } from '@/core/values/selection';
import {
  askForLikelyPurchaseDate,
  loadFollowupModes,
  loadFollowupStages,
} from '@/features/followups/followupQuestions';
import { createFollowupPost } from '@/features/followups/postFollowup';
import { isOvertaken } from '@/features/leads/overtaken';
import { getMemberListWithoutCodes } from '@/features/leads/reassign/getMemberList';
import { t } from '@/i18n/i18n';
import { fetchReasonForRequestToLostList } from '@/services/recordStore';
import { postReassignEnquiry } from '@/services/zep/allocation';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { fetchStatusBasedOnDate } from '@/services/zep/masterLists';
import { createFormLists } from '@/widgets/form/formLists';
import { loadOptions, type ReportError } from '@/widgets/form/options';
import { submission } from '@/widgets/form/submission';
import { askForDayAndTime, refusePast } from '@/widgets/pickers/askForDate';
import { followupBefore, proposedNextFollowup, proposedPurchaseDay } from './reassignDates';
import { generatePayloadForFollowup, generatePayloadForOwnerReassignment } from './reassignPayload';
import { validateReassignRequestToLost } from './reassignRules';
import { initialReAssignEnquiryData, reAssignEnquiryDataReducer, type ReAssignStore } from './reassignState';

type ReassignSteps = {
  /** Called when the follow-up is recorded, or can't be recorded because somebody else has already decided. */
  onClose: () => void;
  /** Called when the follow-up is recorded and the enquiry has its new owner. */
  onDone: () => void;
};

/**
 * Creates the form that keeps an enquiry open instead of marking it as lost. The form saves a follow-up that records
 * what was agreed with the customer, then assigns the enquiry to its new owner.
 */
export function createReassignForm(enquiry: EnquiryRecord, { onClose, onDone }: ReassignSteps) {
  const likelyPurchaseDate = proposedPurchaseDay(enquiry);
  const data: ReAssignStore = createSection(reAssignEnquiryDataReducer, {
    ...initialReAssignEnquiryData,
    likelyPurchaseDate,
    nextFollowUpDateAndTime: proposedNextFollowup(likelyPurchaseDate),
  });
  const { read, change, write } = data;

  /**
   * Loads the status that belongs to the purchase date. The response is ignored if another date was chosen meanwhile.
   */
  function loadStatus(reportError: ReportError) {
    const chosenDay = () => read().likelyPurchaseDate ?? dayOf();
    const day = chosenDay();
    return loadOptions(
      reportError,
      fetchStatusBasedOnDate(day),
      currentStatusList => {
        const currentStatusValue = selectFromTheList(currentStatusList, currentStatusList[0]?._id);
        write({ currentStatusList, currentStatusValue });
      },
      () => chosenDay() === day,
    );
  }

  const lists = createFormLists([
    reportError =>
      loadOptions(reportError, getMemberListWithoutCodes(enquiry.outlet_id), memberList =>
        write({ memberList }),
      ),
    loadStatus,
    reportError =>
      loadOptions(reportError, fetchReasonForRequestToLostList(Config.REQ_LOST_ID), requestToLostReasonList =>
        write({
          requestToLostReasonList,
          requestToLostReasonValue: selectFromTheList(requestToLostReasonList, enquiry.status_reason_id),
        }),
      ),
    reportError =>
      loadFollowupModes(reportError, modes =>
        write({
          currentFollowupModeList: modes,
          nextFollowupModeList: modes,
          currentFollowupModeValue: selectFromTheList(modes, enquiry.current_followup_mode_id),
        }),
      ),
    reportError =>
      loadFollowupStages(reportError, stages =>
        write({
          currentFollowupStageList: stages,
          nextFollowupStageList: stages,
          currentFollowupStageValue: selectFromTheList(stages, enquiry.current_followup_stage_id),
        }),
      ),
  ]);

  const postFollowup = createFollowupPost();

  const onSubmit = submission(async () => {
    const { currentFollowupModeValue: mode, currentFollowupStageValue: stage } = read();
    await lists.requireData();
    // If the mode or stage was filled in automatically after the tap, don't send it yet, so that the user can check it.
    if (read().currentFollowupModeValue !== mode || read().currentFollowupStageValue !== stage) return;
    if (!validateReassignRequestToLost(read(), enquiry)) return;
    const newOwner = generatePayloadForOwnerReassignment(read(), enquiry);
    const followup = await postFollowup(generatePayloadForFollowup(read(), enquiry), [enquiry.status]);
    if (!followup.error || isOvertaken(followup)) onClose();
    if (followup.error) return;
    const reassignment = await postReassignEnquiry(newOwner);
    if (reassignment.error) toast.error(reassignment.message);
    else onDone();
  });

  return {
    data,
    onReassignEnquiryDataChange: typeAndValue(change),
    onSubmit,

    lists,

    onLikelyPurchaseClick: () =>
      askForLikelyPurchaseDate({
        held: read().likelyPurchaseDate,
        onConfirm(likelyPurchaseDate) {
          if (likelyPurchaseDate !== read().likelyPurchaseDate)
            write({
              likelyPurchaseDate,
              nextFollowUpDateAndTime: followupBefore(likelyPurchaseDate, read().nextFollowUpDateAndTime),
              currentStatusValue: null,
            });
          if (read().currentStatusValue) return;
          write({ currentStatusList: undefined });
          void lists.renew(loadStatus);
        },
      }),

    onNextFollowupDateTimeClick: () =>
      askForDayAndTime({
        heading: t('addFollowUps.placeholders.nextFollowUpDateAndTime'),
        held: read().nextFollowUpDateAndTime,
        refuse: refusePast('preBookingFollowup.errors.nextFollowupDate'),
        onConfirm: nextFollowUpDateAndTime => write({ nextFollowUpDateAndTime }),
      }),
  };
}
