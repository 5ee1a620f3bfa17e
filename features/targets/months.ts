import { type DateValue, dayjs, getStartAndEndDateOfMonthBasedOnDate } from '@/core/dates/dates';
import { hideMonthPicker, showMonthPicker } from '@/core/store/dateTimePicker';
import { store } from '@/core/store/store';

/** A month, with its first and its last day as "YYYY-MM-DD" in the device's time zone. */
export type Month = { fromDate: string; toDate: string };

/** Returns the month of the given day, or the current month. */
export function monthOf(day?: DateValue): Month {
  const { startDate, endDate } = getStartAndEndDateOfMonthBasedOnDate(day);
  return { fromDate: startDate, toDate: endDate };
}

export const monthBefore = ({ fromDate }: Month) => monthOf(dayjs(fromDate).subtract(1, 'month'));

export const isPastMonth = ({ fromDate }: Month) => fromDate < monthOf().fromDate;

/** Returns the month as "YYYYMM", which the target service uses. */
export const yearMonth = ({ fromDate }: Month) => fromDate.slice(0, 7).replace('-', '');

/** Shows the month picker. It closes when a month is chosen, but stays open if that month is refused. */
export function askForMonth(
  shown: Month,
  onChoose: (month: Month) => void,
  isRefused?: (month: Month) => boolean,
) {
  const first = dayjs(shown.fromDate);
  store.dispatch(
    showMonthPicker({
      visible: true,
      month: first.month(),
      year: first.year(),
      onApply({ fromDate }) {
        const month = monthOf(fromDate);
        if (isRefused?.(month)) return;
        store.dispatch(hideMonthPicker());
        onChoose(month);
      },
    }),
  );
}
