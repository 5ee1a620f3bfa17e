import { type DatePickerDetails, hideDatePicker, showDatePicker } from '@/core/store/dateTimePicker';
import { store } from '@/core/store/store';

type DateQuestion = Omit<DatePickerDetails, 'visible' | 'onDismiss'>;

/**
 * Shows the date dialog, which closes with its answer. A screen that may refuse an answer uses `showDatePicker`: then
 * the dialog stays until the screen hides it.
 */
export function askForDate({ onConfirm, ...question }: DateQuestion) {
  const close = () => void store.dispatch(hideDatePicker(false));
  store.dispatch(
    showDatePicker({
      ...question,
      visible: true,
      onConfirm(dates) {
        onConfirm(dates);
        close();
      },
      onDismiss: close,
    }),
  );
}
