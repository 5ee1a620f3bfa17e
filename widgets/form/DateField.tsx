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
  /** Told of a date that is being corrected. */
  onChange: (type: ActionName<Name>, value: null) => void;
  name: Name;
  kind?: DateFormatKind & keyof typeof entryTypes;
  /** Asks for the date, which then is the question's to take; so is a typed one. */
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
        // While what is typed is no date, there is none.
        onChangeText={() => onChange(actionNamedAfter(name), null)}
        value={getFormatedDate(value, kind)}
      />
    </FieldAnchor>
  );
}
