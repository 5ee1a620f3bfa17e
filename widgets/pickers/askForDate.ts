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

/** Why an answer isn't taken, in the user's words. The question then stays open. */
type Refusal<Answer> = (answer: Answer) => string | undefined;

type DateQuestion = Omit<DatePickerDetails, 'visible' | 'onDismiss'> & { refuse?: Refusal<PickedDateRange> };

/** Asks for a date or a range. With the pickers switched off, what is typed answers in the same way. */
export function askForDate({ onConfirm, refuse, ...question }: DateQuestion) {
  const close = () => void store.dispatch(hideDatePicker(false));
  store.dispatch(
    showDatePicker({
      ...question,
      visible: true,
      onConfirm(dates) {
        const refusal = refuse?.(dates);
        if (refusal) return toast.error(refusal);
        // First, since the answer may lead to the next question.
        close();
        onConfirm(dates);
      },
      onDismiss: close,
    }),
  );
}

type DayQuestion = Omit<DateQuestion, 'mode' | 'endDate' | 'refuse' | 'onConfirm'> & {
  /** Gets the day as "YYYY-MM-DD", on the device's calendar. Such texts can be compared. */
  refuse?: Refusal<string>;
  onConfirm: (day: string) => void;
};

/** For days that are still to come: says so of one before today. */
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
  /** What is there now: the question opens on its time. */
  held?: DateValue | null;
  refuse?: Refusal<Date>;
  /** Gets the time on the question's day, today by default, to the minute. */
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

/** Asks how long, as "HH:MM". That is no time of day: none yet is 00:00, and 25 hours stay so until they are changed. */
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
 * Asks for a day, and once it is taken for its time, which stays as it is there until it is changed. Whoever leaves the
 * second question has chosen nothing.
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
