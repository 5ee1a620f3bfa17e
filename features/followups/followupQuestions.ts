import { type DateValue, dayjs, dayOf } from '@/core/dates/dates';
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

type Question<Answer> = {
  /** The date that is currently chosen */
  date: DateValue | null;
  onConfirm: (answer: Answer) => void;
  onClear?: () => void;
};

const asked = ({ date, onClear }: Pick<Question<never>, 'date' | 'onClear'>) => ({
  startDate: date ? dayjs(date).toDate() : undefined,
  onClear,
});

export const pastPurchase = refusePast('addFollowUps.errors.likelyPurchaseDate');

export const askForLikelyPurchaseDate = ({ onConfirm, ...question }: Question<string>) =>
  askForDay({
    ...asked(question),
    heading: t('addFollowUps.placeholders.likelyPurchaseDate'),
    refuse: pastPurchase,
    onConfirm,
  });

/**
 * Asks for the time of the next follow-up. It can't be after the purchase date or, without a purchase date, after
 * today.
 */
export const askForNextFollowup = ({
  likelyPurchaseDate,
  onConfirm,
  ...question
}: Question<Date> & { likelyPurchaseDate: DateValue | null }) =>
  askForDayAndTime({
    ...asked(question),
    held: question.date,
    heading: t('addFollowUps.placeholders.nextFollowUpDateAndTime'),
    refuse(day) {
      if (day < dayOf()) return t('preBookingFollowup.errors.nextFollowupDate');
      return day > dayOf(likelyPurchaseDate) ? t('addFollowUps.errors.nextFollowupDateGreater') : undefined;
    },
    onConfirm,
  });
