import { type DateValue, dayjs, getStartAndEndDateOfMonthBasedOnDate } from '@/core/dates/dates';
import { hideMonthPicker, showMonthPicker } from '@/core/store/dateTimePicker';
import { store } from '@/core/store/store';

/** A month by its first and its last day, "YYYY-MM-DD" on the device's clock. */
export type Month = { fromDate: string; toDate: string };

/** The current month, unless a day of another one is given. */
export function monthOf(day?: DateValue): Month {
  const { startDate, endDate } = getStartAndEndDateOfMonthBasedOnDate(day);
  return { fromDate: startDate, toDate: endDate };
}

export const monthBefore = ({ fromDate }: Month) => monthOf(dayjs(fromDate).subtract(1, 'month'));

export const isPastMonth = ({ fromDate }: Month) => fromDate < monthOf().fromDate;

/** "YYYYMM", as targets name it. */
export const yearMonth = ({ fromDate }: Month) => fromDate.slice(0, 7).replace('-', '');

/** Shows the month picker, which closes with its answer; one that is refused leaves it open. */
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
