import { DatePickerV2 } from './DatePickerV2';
import { MonthPicker } from './MonthPicker';
import { TimePicker } from './TimePicker';
import { YearPicker } from './YearPicker';

/** The date, time, month and year pickers that any screen can open through the store. */
export const SharedPickers = () => (
  <>
    <DatePickerV2 />
    <TimePicker />
    <MonthPicker />
    <YearPicker />
  </>
);
