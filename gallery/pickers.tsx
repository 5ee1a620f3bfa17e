/*
 * Shows the date and time fields together with the dialogs they open. Each field displays a
 * formatted copy of a state value; pressing it opens a dialog with the value held so far, and
 * confirming stores the new one, which redraws the field. Most dialogs are opened by a function
 * call, but the month picker goes through the app store and has to be hidden again by a second
 * action. A button at the top switches between picking and typing.
 */
import { useState } from 'react';
import { dayjs, getFormatedDate } from '@/core/dates/dates';
import { growthBookClient } from '@/core/settings/flagClient';
import { hideMonthPicker, showMonthPicker, type PickedDate } from '@/core/store/dateTimePicker';
import { useAppDispatch } from '@/core/store/store';
import { Button } from '@/widgets/buttons/Button';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { askForDate, askForDay, askForDayAndTime, askForTime } from '@/widgets/pickers/askForDate';
import { DateInputField } from '@/widgets/pickers/DateInputField';
import { DatePickerInput } from '@/widgets/pickers/DatePickerInput';

/** Switches the remote setting that decides whether users pick dates or type them. */
function allowPickers(isOn: boolean) {
  growthBookClient.setForcedFeatures(new Map([['CALENDAR_AND_TIME_PICKER_ENABLE', isOn]]));
}

/**
 * Compares text, which works because year, month and day stand in that order with leading zeros:
 * day 09 sorts before day 10. Today equals the limit and is accepted. Returning undefined means
 * there is no objection.
 */
const refusePast = (day: string) => (day < dayjs().format('YYYY-MM-DD') ? 'That day is over' : undefined);

export default function Pickers() {
  const dispatch = useAppDispatch();
  const [isPicking, setPicking] = useState(true);
  // Called during rendering, ahead of the fields, so the setting already matches isPicking when
  // they are drawn.
  allowPickers(isPicking);
  const [date, setDate] = useState<string>();
  const [range, setRange] = useState<{ startDate?: PickedDate; endDate?: PickedDate }>({});
  // While this is undefined, the field for the next follow-up shows its error text.
  const [moment, setMoment] = useState<Date>();
  const [time, setTime] = useState<Date>();
  const [month, setMonth] = useState<Date>();

  const pickDate = () =>
    askForDay({
      heading: 'Likely Purchase Date',
      held: date,
      refuse: refusePast,
      onConfirm: setDate,
      // Goes back to the state before any choice, so the next opening holds no day.
      onClear: () => setDate(undefined),
    });

  // Spreading the range hands over both ends as startDate and endDate; at first it is empty and
  // neither is passed.
  const pickRange = () => askForDate({ mode: 'range', ...range, onConfirm: setRange });

  const pickTime = () => askForTime({ held: time, onConfirm: setTime });

  const pickDateAndTime = () => askForDayAndTime({ held: moment, refuse: refusePast, onConfirm: setMoment });

  // Opens at the month chosen before, or at the current one. getMonth counts from zero, so January
  // is passed as 0.
  const pickMonth = () =>
    dispatch(
      showMonthPicker({
        visible: true,
        month: (month ?? new Date()).getMonth(),
        year: (month ?? new Date()).getFullYear(),
        // Takes only the start of the reported period, which is enough to identify the month.
        onApply: ({ fromDate }) => {
          setMonth(fromDate);
          // The picker's visibility lives in the store, so storing the month alone wouldn't close
          // it.
          dispatch(hideMonthPicker());
        },
      }),
    );

  // Ends that format to nothing are dropped before joining, so a range with only a start shows
  // that date without a dangling dash, and an empty range gives an empty text.
  const shownRange = [range.startDate, range.endDate]
    .map(end => getFormatedDate(end))
    .filter(Boolean)
    .join(' - ');
  return (
    <ScrollViewWrapper contentContainerStyle={{ padding: 20, gap: 10 }}>
      <Button onPress={() => setPicking(!isPicking)}>{isPicking ? 'Type instead' : 'Pick instead'}</Button>
      <DateInputField label="Likely Purchase Date" value={getFormatedDate(date)} onPress={pickDate} />
      <DateInputField label="Not to be changed" value="--/--/----" disabled onPress={pickDate} />
      <DatePickerInput
        type="DATE_RANGE"
        label="Date Range"
        mandatory
        value={shownRange}
        onPress={pickRange}
      />
      <DatePickerInput
        type="DATE_WITH_TIME"
        label="Next Follow-up"
        value={getFormatedDate(moment, 'DATE_WITH_TIME')}
        onPress={pickDateAndTime}
        error={!moment}
        errorText="Please Select Next Follow-up"
      />
      <DatePickerInput
        type="MONTH_SELECTION"
        label="Month"
        value={getFormatedDate(month, 'MONTH_SELECTION')}
        onPress={pickMonth}
      />
      <DatePickerInput
        type="TIME_ONLY"
        label="Time"
        value={getFormatedDate(time, 'TIME')}
        onPress={pickTime}
      />
    </ScrollViewWrapper>
  );
}
