import { type ComponentType, useState } from 'react';
import { actionNamedAfter } from '@/core/screen/fieldReducer';
import { usePart, type ReadonlyStore } from '@/core/screen/screenStore';
import { Input, type InputProps } from '@/widgets/inputs/Input';
import { FieldAnchor } from './FieldAnchor';
import { type SectionField } from './sectionField';

type TextFieldProps<Name extends string> = Omit<SectionField<Name, string>, 'section'> & {
  /** The part of the form's state that contains the text. The text is optional, because a stored record may lack it. */
  section: ReadonlyStore<{ [Field in Name]?: string }>;
  /** Formats the text for display. `onChange` then gets the formatted text with the user's changes. */
  format?: (text: string) => string;
  /** The text box that is shown. By default, it is `Input`. */
  Box?: ComponentType<InputProps>;
} & Omit<InputProps, 'value' | 'onChange' | 'onChangeText'>;

/** A text box in a form's section. Typing in it re-renders no other field. */
export function TextField<Name extends string>({
  section,
  onChange,
  name,
  format,
  maxLength,
  Box = Input,
  ...box
}: TextFieldProps<Name>) {
  const text = usePart(section, state => state[name] ?? '');
  const value = format ? format(text) : text;
  const [limit, setLimit] = useState(maxLength);
  // A longer text wasn't typed here, but comes from a record. Raise the limit, so that the user can correct it.
  if (limit !== undefined && value.length > limit) setLimit(value.length);
  return (
    <FieldAnchor name={name}>
      <Box
        selectTextOnFocus={value === '0'} // so that typing replaces the 0
        {...box}
        maxLength={limit}
        onChangeText={typed => onChange(actionNamedAfter(name), typed)}
        value={value}
      />
    </FieldAnchor>
  );
}
