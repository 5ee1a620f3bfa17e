import { type ComponentProps } from 'react';
import { actionNamedAfter } from '@/core/screen/fieldReducer';
import { usePart, type ReadonlyStore } from '@/core/screen/screenStore';
import { Input } from '@/widgets/inputs/Input';
import { FieldAnchor } from './FieldAnchor';
import { type SectionField } from './sectionField';

type TextFieldProps<Name extends string> = Omit<SectionField<Name, string>, 'section'> & {
  /** A stored record may lack the text. */
  section: ReadonlyStore<{ [Field in Name]?: string }>;
  /** How the text is shown; what is typed into that comes back whole. */
  format?: (text: string) => string;
} & Omit<ComponentProps<typeof Input>, 'value' | 'onChange' | 'onChangeText'>;

/** A text box of a form's section. A letter typed into it draws no other field. */
export function TextField<Name extends string>({
  section,
  onChange,
  name,
  format,
  ...box
}: TextFieldProps<Name>) {
  const text = usePart(section, state => state[name] ?? '');
  const value = format ? format(text) : text;
  return (
    <FieldAnchor name={name}>
      <Input
        selectTextOnFocus={value === '0'} // typing replaces it
        {...box}
        onChangeText={typed => onChange(actionNamedAfter(name), typed)}
        value={value}
      />
    </FieldAnchor>
  );
}
