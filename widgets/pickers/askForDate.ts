import { type DateValue, dayjs, dayOf } from '@/core/dates/dates';
import { convertHoursMinutesToTotalMinutes, convertTotalMinutesToHoursMinutes } from '@/core/dates/durations';
import { toast } from '@/core/screen/toast';
import {
  type DatePickerDetails,
  hideDatePicker,
  hideTimePicker,
  type PickedDateRange,
  showDatePicker,
  showTimePicker,
  type TimePickerDetails,
} from '@/core/store/dateTimePicker';
import { store } from '@/core/store/store';
import { t, type TextKey } from '@/i18n/i18n';

/** Returns why a value is refused, as a message for the user, or undefined. The picker stays open after a refusal. */
type Refusal<Answer> = (answer: Answer) => string | undefined;

type DateQuestion = Omit<DatePickerDetails, 'visible' | 'onDismiss'> & { refuse?: Refusal<PickedDateRange> };

/** Asks for a date or a range. If pickers are switched off, a typed value is handled in the same way. */
export function askForDate({ onConfirm, refuse, ...question }: DateQuestion) {
  const close = () => void store.dispatch(hideDatePicker(false));
  store.dispatch(
    showDatePicker({
      ...question,
      visible: true,
      onConfirm(dates) {
        const refusal = refuse?.(dates);
        if (refusal) return toast.error(refusal);
        // Close this picker first, because `onConfirm` may open the next one.
        close();
        onConfirm(dates);
      },
      onDismiss: close,
    }),
  );
}

type DayQuestion = Omit<DateQuestion, 'mode' | 'endDate' | 'refuse' | 'onConfirm'> & {
  /** Gets the day as "YYYY-MM-DD" in the device's time zone. Such texts can be compared. */
  refuse?: Refusal<string>;
  onConfirm: (day: string) => void;
};

/** Creates a `refuse` function that refuses days before today with the given message. */
export const refusePast = (text: TextKey) => (day: string) => (day < dayOf() ? t(text) : undefined);

export function askForDay({ refuse, onConfirm, ...question }: DayQuestion) {
  const picked = ({ startDate }: PickedDateRange) => dayjs(startDate).format('YYYY-MM-DD');
  askForDate({
    ...question,
    refuse: dates => refuse?.(picked(dates)),
    onConfirm: dates => onConfirm(picked(dates)),
  });
}

type TimeQuestion = Pick<TimePickerDetails, 'date'> & {
  /** The current value. The picker opens with its time. */
  held?: DateValue | null;
  refuse?: Refusal<Date>;
  /** Gets the time, to the minute, on the day given by `date` or else today. */
  onConfirm: (moment: Date) => void;
};

export function askForTime({ date, held, refuse, onConfirm }: TimeQuestion) {
  const close = () => void store.dispatch(hideTimePicker());
  store.dispatch(
    showTimePicker({
      date,
      ...(held && { hours: dayjs(held).hour(), minutes: dayjs(held).minute() }),
      visible: true,
      onConfirm({ hours, minutes }, day) {
        const moment = dayjs(day).startOf('day').hour(hours).minute(minutes).toDate();
        const refusal = refuse?.(moment);
        if (refusal) return toast.error(refusal);
        close();
        onConfirm(moment);
      },
      onDismiss: close,
    }),
  );
}

/**
 * Asks for a duration as "HH:MM". It isn't a time of day: an empty one starts at 00:00, and 25 hours stay unchanged
 * until the user edits them.
 */
export function askForDuration(held: string, onConfirm: (duration: string) => void) {
  const total = convertHoursMinutesToTotalMinutes(held);
  const close = () => void store.dispatch(hideTimePicker());
  store.dispatch(
    showTimePicker({
      hours: Math.floor(total / 60),
      minutes: total % 60,
      visible: true,
      use24HourClock: true,
      onConfirm({ hours, minutes }) {
        close();
        onConfirm(convertTotalMinutesToHoursMinutes(hours * 60 + minutes));
      },
      onDismiss: close,
    }),
  );
}

/**
 * Asks for a day and, once it is accepted, for a time, which starts with that of the current value. If the user cancels
 * the second picker, nothing changes.
 */
export function askForDayAndTime({
  held,
  onConfirm,
  ...question
}: Omit<DayQuestion, 'onConfirm'> & Pick<TimeQuestion, 'held' | 'onConfirm'>) {
  askForDay({
    ...question,
    onConfirm: day => askForTime({ date: day, held, onConfirm }),
  });
}
