import { type ComponentProps } from 'react';
import { actionNamedAfter } from '@/core/screen/fieldReducer';
import { usePart, type Watched } from '@/core/screen/screenStore';
import { Input } from '@/widgets/inputs/Input';
import { type SectionField } from './sectionField';

type TextFieldProps<Name extends string> = Omit<SectionField<Name, string>, 'section'> & {
  /** A stored record may lack the text. */
  section: Watched<{ [Field in Name]?: string }>;
} & Omit<ComponentProps<typeof Input>, 'value' | 'onChange' | 'onChangeText'>;

/** A text box of a form's section. A letter typed into it draws no other field. */
export function TextField<Name extends string>({ section, onChange, name, ...box }: TextFieldProps<Name>) {
  const value = usePart(section, state => state[name] ?? '');
  return <Input {...box} onChangeText={text => onChange(actionNamedAfter(name), text)} value={value} />;
}
