import { dayOf, isPastDay } from '@/core/dates/dates';
import { typeAndValue } from '@/core/screen/fieldReducer';
import { Config } from '@/core/settings/config';
import { storedSelection } from '@/core/values/selection';
import { askForTentativeDeliveryDate, faultOfPastDelivery } from '@/features/prebookings/deliveryDate';
import { type PrebookingSections } from '@/features/prebookings/wizard/prebookingSections';
import { type StepForm } from '@/features/prebookings/wizard/stepForm';
import { t } from '@/i18n/i18n';
import { FetchType } from '@/services/fetchType';
import { fetchEnquiryNextFollowupStageList } from '@/services/recordStore';
import { fetchEnquiryNextFollowupModeList, fetchLeadStatusList } from '@/services/zep/masterLists';
import { createFormLists } from '@/widgets/form/formLists';
import { askForDayAndTime } from '@/widgets/pickers/askForDate';
import { generateFollowupInformationPayload } from './nextContactPayload';
import { faultOfDeliveryDate, validateFollowupInformation } from './nextContactRules';
import { prefillFollowupInformationFromPrebookingDetails } from './storedNextContact';

/** Creates the follow-up step of the pre-booking wizard, with the actions of its fields. */
export function createNextContactForm({ entry, progress, offer, followupInformation }: PrebookingSections) {
  const { read, change, write } = followupInformation;

  /**
   * Shows the lead's status for a stored pre-booking. A new pre-booking shows "Pre-booked", which is the status it is
   * about to get.
   */
  function showStatus() {
    const { source } = progress.read();
    const lead = entry.source === 'PREBOOKING' ? source?.lead : undefined;
    const status = storedSelection(read().statusList, lead?.status ?? Config.PREBOOKED_ID, lead?.lead_status);
    write({ statusValue: status });
  }

  /**
   * Returns the last day that can be chosen for the next follow-up, which is the delivery date. If the wizard requires
   * the delivery date first and it is still missing, only today can be chosen.
   */
  function lastFollowupDay() {
    const { tentativeDeliveryDate } = read();
    if (tentativeDeliveryDate) return dayOf(tentativeDeliveryDate);
    const isAwaited =
      entry.manner.needsDeliveryBeforeFollowup && entry.fields.isShown('TENTATIVE_DELIVERY_DATE');
    return isAwaited ? dayOf() : undefined;
  }

  /** Returns an error for a day before today or after the delivery. */
  function refuseFollowupDay(day: string) {
    if (day < dayOf()) return t('preBookingFollowup.errors.nextFollowupDate');
    const last = lastFollowupDay();
    return last && day > last ? t('preBooking.finalize.errors.nextfollowupTentativeDeliveryDate') : undefined;
  }

  const step: StepForm = {
    lists: createFormLists([
      reportError =>
        offer(reportError, fetchEnquiryNextFollowupModeList()(FetchType.OFFLINE), nextFollowUpModeList =>
          write({ nextFollowUpModeList }),
        ),
      reportError =>
        offer(reportError, fetchEnquiryNextFollowupStageList()(FetchType.OFFLINE), nextFollowUpStageList =>
          write({ nextFollowUpStageList }),
        ),
      reportError =>
        offer(reportError, fetchLeadStatusList({ prebooking_followup: 'Y' }), statusList => {
          write({ statusList });
          showStatus();
        }),
    ]),

    prefill({ record }) {
      if (record) write(prefillFollowupInformationFromPrebookingDetails(record, read()));
      showStatus();
      return true;
    },

    validate: () => validateFollowupInformation(read(), entry.isEdit, entry.fields),

    faultsOfPastDays() {
      const { isShown, isRequired } = entry.fields;
      const { tentativeDeliveryDate, nextFollowUpDateTime } = read();
      // A stored pre-booking keeps its next follow-up, even when it becomes a booking.
      const isPlannedHere = entry.source !== 'PREBOOKING' && isShown('NEXT_FOLLOWUP_DATE_AND_TIME');
      return [
        // A missing delivery date comes before the follow-up, too, because the follow-up mustn't be after the delivery.
        faultOfDeliveryDate(isRequired('TENTATIVE_DELIVERY_DATE'), tentativeDeliveryDate),
        faultOfPastDelivery(!entry.isEdit && isShown('TENTATIVE_DELIVERY_DATE'), tentativeDeliveryDate),
        [
          isPlannedHere && isPastDay(nextFollowUpDateTime),
          'preBookingFollowup.errors.nextFollowupDate',
          'nextFollowUpDateTime',
        ],
      ];
    },

    payload: () => generateFollowupInformationPayload(read(), entry.fields, entry.manner.followupClock),
  };

  return {
    step,
    actions: {
      onFollowupInformationChange: typeAndValue(change),

      onTentativeDeliveryDateClick: () =>
        askForTentativeDeliveryDate(
          read().tentativeDeliveryDate,
          tentativeDeliveryDate => write({ tentativeDeliveryDate }),
          t('preBooking.finalize.placeholders.tentativeDeliveryDate'),
        ),

      onNextFollowupDateTimeClick: () =>
        askForDayAndTime({
          heading: t('addFollowUps.placeholders.nextFollowUpDateAndTime'),
          held: read().nextFollowUpDateTime,
          refuse: refuseFollowupDay,
          onConfirm: moment => change({ type: 'NEXT_FOLLOWUP_DATE_AND_TIME', value: moment }),
          onClear: () => change({ type: 'NEXT_FOLLOWUP_DATE_AND_TIME', value: null }),
        }),
    },
  };
}
