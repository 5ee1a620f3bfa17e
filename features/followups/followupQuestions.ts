import { addCurrentTimeToDate, type DateValue, dayjs, dayOf, isTodayDate } from '@/core/dates/dates';
import { canBeLocked } from '@/core/settings/featureGates';
import { type OptionItem } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { FetchType } from '@/services/fetchType';
import { fetchEnquiryNextFollowupModeList, fetchFollowupActivity } from '@/services/zep/masterLists';
import { loadOptions, type ReportError } from '@/widgets/form/options';
import { askForDay, askForDayAndTime, refusePast } from '@/widgets/pickers/askForDate';

// Lists and dates that follow-ups and new enquiries have in common

type Fill = (options: OptionItem[]) => void;

/** Loads the ways to contact a customer, for both the current and the next follow-up. */
export const loadFollowupModes = (reportError: ReportError, fill: Fill) =>
  loadOptions(reportError, fetchEnquiryNextFollowupModeList()(FetchType.OFFLINE), fill);

/** Loads the stages, which tell what a follow-up is about. */
export const loadFollowupStages = (reportError: ReportError, fill: Fill) =>
  loadOptions(reportError, fetchFollowupActivity({ enquiry_followup: 'Y' })(FetchType.OFFLINE), fill);

/**
 * Returns the last day on which a customer can be followed up: the purchase date or, if there is none, today. If the
 * customer buys today, sales executives can also choose tomorrow. Otherwise the follow-up would be due at once, which
 * locks most of the app for them.
 */
export function lastFollowupDay(purchaseDate: DateValue | null): string {
  const wouldLock = !!purchaseDate && isTodayDate(purchaseDate) && canBeLocked();
  return dayOf(wouldLock ? dayjs().add(1, 'day') : purchaseDate);
}

/**
 * Returns the follow-up to propose for this purchase date. It is the planned one, unless this is too late or would lock
 * the app at once. Then it is the last possible day, at the current time.
 */
export function limitFollowup(planned: DateValue, purchaseDate: DateValue | null): DateValue {
  const lastDay = lastFollowupDay(purchaseDate);
  const mustBeTomorrow = lastDay > dayOf(purchaseDate);
  const isPossible = mustBeTomorrow ? dayOf(planned) === lastDay : dayOf(planned) <= lastDay;
  return isPossible ? planned : addCurrentTimeToDate(dayjs(lastDay).toDate());
}

type Question<Answer> = {
  held: DateValue | null;
  onConfirm: (answer: Answer) => void;
  onClear?: () => void;
};

export const pastPurchase = refusePast('addFollowUps.errors.likelyPurchaseDate');

export const askForLikelyPurchaseDate = (question: Question<string>) =>
  askForDay({
    ...question,
    heading: t('addFollowUps.placeholders.likelyPurchaseDate'),
    refuse: pastPurchase,
  });

export const askForNextFollowup = ({
  likelyPurchaseDate,
  ...question
}: Question<Date> & { likelyPurchaseDate: DateValue | null }) =>
  askForDayAndTime({
    ...question,
    heading: t('addFollowUps.placeholders.nextFollowUpDateAndTime'),
    refuse(day) {
      if (day < dayOf()) return t('preBookingFollowup.errors.nextFollowupDate');
      const isTooLate = day > lastFollowupDay(likelyPurchaseDate);
      return isTooLate ? t('addFollowUps.errors.nextFollowupDateGreater') : undefined;
    },
  });
