import { type ComponentProps } from 'react';
import { type DateFormatKind, type DateValue, getFormatedDate } from '@/core/dates/dates';
import { type ActionName, actionNamedAfter } from '@/core/screen/fieldReducer';
import { usePart, type ReadonlyStore } from '@/core/screen/screenStore';
import { DatePickerInput } from '@/widgets/pickers/DatePickerInput';
import { FieldAnchor } from './FieldAnchor';

const entryTypes = {
  DATE: { type: 'DATE_ONLY' },
  TIME: { type: 'TIME_ONLY' },
  DATE_WITH_TIME: { type: 'DATE_WITH_TIME' },
} as const;

type DateFieldProps<Name extends string> = {
  section: ReadonlyStore<Record<Name, DateValue | null>>;
  /**
   * Called only with null, to clear the value while the typed text isn't a valid date. A valid date is passed to the
   * picker's `onConfirm` callback instead, see `onPress`.
   */
  onChange: (type: ActionName<Name>, value: null) => void;
  name: Name;
  kind?: DateFormatKind & keyof typeof entryTypes;
  /**
   * Opens a date picker, for example with `askForDate`. If date pickers are switched off, the user types the date, and
   * the picker's `onConfirm` callback gets the typed date.
   */
  onPress: () => void;
} & Pick<
  ComponentProps<typeof DatePickerInput>,
  'label' | 'mandatory' | 'placeholder' | 'disabled' | 'testID'
>;

/** A date, a time or both in a form's section. */
export function DateField<Name extends string>({
  section,
  onChange,
  name,
  kind = 'DATE',
  placeholder = '--/--/----',
  ...field
}: DateFieldProps<Name>) {
  const value = usePart(section, state => state[name]);
  return (
    <FieldAnchor name={name}>
      <DatePickerInput
        {...field}
        {...entryTypes[kind]}
        placeholder={placeholder}
        // Called while the text isn't a valid date: clear the value, otherwise the old date would be saved.
        onChangeText={() => onChange(actionNamedAfter(name), null)}
        value={getFormatedDate(value, kind)}
      />
    </FieldAnchor>
  );
}
