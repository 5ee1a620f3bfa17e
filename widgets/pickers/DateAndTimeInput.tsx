import { useInsertionEffect, useMemo, useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import {
  type DatePickerDetails,
  type MonthPickerDetails,
  type TimePickerDetails,
} from '@/core/store/dateTimePicker';
import { store } from '@/core/store/store';
import { FloatingInput, type FloatingInputProps } from '@/widgets/inputs/FloatingInput';
import { lightColors } from '@/widgets/theme/theme';
import { typedFormat } from './dateFormats';
import { readTypedEntry, type DateEntryType, type TypedEntry } from './typedEntry';

type NoRequest = { visible?: undefined };

/** A screen that holds its request itself passes it along; all others are answered through the store's. */
type OwnRequest =
  | ({ type?: Exclude<DateEntryType, 'TIME_ONLY' | 'MONTH_SELECTION'> } & (DatePickerDetails | NoRequest))
  | ({ type: 'TIME_ONLY' } & (TimePickerDetails | NoRequest))
  | ({ type: 'MONTH_SELECTION' } & (MonthPickerDetails | NoRequest));

export type DateAndTimeInputProps = OwnRequest &
  Pick<
    FloatingInputProps,
    | 'disabled'
    | 'keyboardType'
    | 'multiLine'
    | 'error'
    | 'errorText'
    | 'outlineColor'
    | 'inputStyle'
    | 'onKeyPress'
    | 'textInputProps'
    | 'testID'
  > & {
    label?: string;
    mandatory?: boolean;
    value?: string;
    /** Called when the box gains focus: the screen writes its request here. */
    onPress?: () => void;
    /** Called with "" while the text is no value. Values come through the request. */
    onChangeText?: (text: string) => void;
    onBlur?: () => void;
    /** Stands in a box that is tapped, while it has no value. */
    placeholder?: string;
    // These two are without effect: forms give all kinds of fields the same properties.
    isPassword?: boolean;
    onApply?: unknown;
  };

/** A date or time typed in the format that the label shows. It answers the requests that the pickers answer. */
export function DateAndTimeInput(props: DateAndTimeInputProps) {
  const { type = 'DATE_ONLY', label = '', value = '', textInputProps } = props;
  const [followedValue, setFollowedValue] = useState(value);
  const [text, setText] = useState(value);
  const [isLastEditValid, setLastEditValid] = useState(true);
  const [hasFocus, setHasFocus] = useState(false);

  if (value !== followedValue) {
    setFollowedValue(value);
    // An unfinished date is none to the form, but stays to be finished.
    if (value || isLastEditValid) setText(value);
  }

  const newestProps = useRef(props);
  useInsertionEffect(() => {
    newestProps.current = props;
  });

  const edit = (newText: string) => {
    setText(newText);
    const entry = readTypedEntry(newText, type, typedFormat(type));
    setLastEditValid(!!entry);
    if (entry) answer(entry, () => requestsNow(newestProps.current));
    else props.onChangeText?.('');
  };

  const isUnsettled = !isLastEditValid || (hasFocus && text !== value);
  const fieldSettings = useMemo(
    () => ({ activeOutlineColor: isUnsettled ? lightColors.error : lightColors.primary, ...textInputProps }),
    [isUnsettled, textInputProps],
  );

  return (
    <FloatingInput
      label={`${label}${props.mandatory ? '*' : ''} (${typedFormat(type)})`}
      value={text}
      onChangeText={edit}
      onFocus={() => {
        setHasFocus(true);
        props.onPress?.();
      }}
      onBlur={() => {
        setHasFocus(false);
        props.onBlur?.();
        setText(value);
      }}
      onKeyPress={props.onKeyPress}
      disabled={props.disabled}
      keyboardType={props.keyboardType}
      multiLine={props.multiLine}
      error={props.error}
      errorText={props.errorText}
      outlineColor={props.outlineColor}
      inputStyle={[type === 'DATE_WITH_TIME' && !text && styles.long, props.inputStyle]}
      textInputProps={fieldSettings}
      testID={props.testID ?? 'date-picker-input'}
    />
  );
}

/** Before anything is typed, the label stands in the box, with a format that is long. */
const styles = StyleSheet.create({ long: { fontSize: 12 } });

type Requests = {
  datePickerDetails: DatePickerDetails;
  timePickerDetails: TimePickerDetails;
  monthPickerDetails: MonthPickerDetails;
};

function requestsNow(props: DateAndTimeInputProps): Requests {
  const shared = store.getState().dateTimePicker;
  if (props.visible === undefined) return shared;
  if (props.type === 'TIME_ONLY') return { ...shared, timePickerDetails: props };
  if (props.type === 'MONTH_SELECTION') return { ...shared, monthPickerDetails: props };
  return { ...shared, datePickerDetails: props };
}

function answer(entry: TypedEntry, requests: () => Requests) {
  switch (entry.kind) {
    case 'dates':
      requests().datePickerDetails.onConfirm(entry.dates);
      return leaveWhenAccepted(() => requests().datePickerDetails);
    case 'time':
      requests().timePickerDetails.onConfirm(entry.time);
      return leaveWhenAccepted(() => requests().timePickerDetails);
    case 'month':
      requests().monthPickerDetails.onApply(entry.month);
      return leaveWhenAccepted(() => requests().monthPickerDetails);
    case 'dateAndTime':
      requests().datePickerDetails.onConfirm(entry.dates);
      // A screen that accepts the day asks for the time next, which is typed already.
      return afterThisEvent(() => {
        const { visible, onConfirm } = requests().timePickerDetails;
        if (!visible) return;
        Keyboard.dismiss();
        onConfirm(entry.time, entry.moment);
      });
  }
}

/** A screen that refuses the value keeps its request open, and the user in the box. */
function leaveWhenAccepted(request: () => { visible: boolean }) {
  afterThisEvent(() => {
    if (!request().visible) Keyboard.dismiss();
  });
}

/** By then the screen's answer has reached the store and the screen. */
function afterThisEvent(step: () => void) {
  setTimeout(step);
}
