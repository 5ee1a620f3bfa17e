import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** A date from a picker. If the user has typed the date, it is an ISO text. */
export type PickedDate = Date | string;
export type PickedDateRange = { startDate?: PickedDate; endDate?: PickedDate };
export type PickedTime = { hours: number; minutes: number };

export type DatePickerDetails = {
  visible: boolean;
  locale?: string;
  mode?: 'single' | 'range';
  heading?: string;
  label?: string;
  startDate?: PickedDate;
  endDate?: PickedDate;
  /** Shows the picker even if date pickers are switched off in the remote settings. */
  forceVisible?: boolean;
  onConfirm: (range: PickedDateRange) => void;
  onDismiss: () => void;
  onClear?: () => void;
};

export type TimePickerDetails = {
  visible: boolean;
  /** The day to which the time belongs. It is passed on to `onConfirm`. */
  date?: PickedDate;
  hours?: number;
  minutes?: number;
  use24HourClock?: boolean;
  onConfirm: (time: PickedTime, date?: PickedDate) => void;
  onDismiss: () => void;
};

export type MonthPickerDetails = {
  visible: boolean;
  /** From 0 (January) to 11 */
  month?: number;
  year?: number;
  onApply: (month: { fromDate: Date; toDate: Date }) => void;
  onCancel?: () => void;
};

export type YearPickerDetails = {
  visible: boolean;
  month?: number;
  year?: number;
  onApply: (year: number) => void;
  onCancel?: () => void;
};

type DateTimePickerState = {
  datePickerDetails: DatePickerDetails;
  timePickerDetails: TimePickerDetails;
  monthPickerDetails: MonthPickerDetails;
  yearPickerDetails: YearPickerDetails;
};

const ignore = () => {};
const today = new Date();
const thisMonth = {
  visible: false,
  month: today.getMonth(),
  year: today.getFullYear(),
  onApply: ignore,
  onCancel: ignore,
};

const initialState: DateTimePickerState = {
  datePickerDetails: { locale: 'en', mode: 'single', visible: false, onConfirm: ignore, onDismiss: ignore },
  timePickerDetails: { visible: false, onConfirm: ignore, onDismiss: ignore },
  monthPickerDetails: thisMonth,
  yearPickerDetails: thisMonth,
};

/** The state of the date and time pickers. The root layout renders one picker of each kind for the whole app. */
const slice = createSlice({
  name: 'dateTimePicker',
  initialState,
  reducers: {
    showDatePicker(state, action: PayloadAction<DatePickerDetails>) {
      state.datePickerDetails = action.payload;
    },
    hideDatePicker(state, action: PayloadAction<boolean>) {
      state.datePickerDetails.visible = action.payload;
      delete state.datePickerDetails.heading;
    },
    showTimePicker(state, action: PayloadAction<TimePickerDetails>) {
      state.timePickerDetails = action.payload;
    },
    hideTimePicker(state) {
      state.timePickerDetails.visible = false;
    },
    showMonthPicker(state, action: PayloadAction<MonthPickerDetails>) {
      state.monthPickerDetails = action.payload;
    },
    hideMonthPicker(state) {
      state.monthPickerDetails.visible = false;
    },
    showYearPicker(state, action: PayloadAction<YearPickerDetails>) {
      state.yearPickerDetails = action.payload;
    },
    hideYearPicker(state) {
      state.yearPickerDetails.visible = false;
    },
    hideAllPickers(state) {
      for (const request of Object.values(state)) request.visible = false;
    },
  },
});

export const {
  showDatePicker,
  hideDatePicker,
  showTimePicker,
  hideTimePicker,
  showMonthPicker,
  hideMonthPicker,
  showYearPicker,
  hideYearPicker,
  hideAllPickers,
} = slice.actions;
export const dateTimePickerReducer = slice.reducer;
