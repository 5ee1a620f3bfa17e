import { type ComponentProps } from 'react';
import { actionNamedAfter } from '@/core/screen/fieldReducer';
import { usePart } from '@/core/screen/screenStore';
import { LabelledSwitch } from '@/widgets/inputs/LabelledSwitch';
import { type SectionField } from './sectionField';

type SwitchFieldProps<Name extends string> = SectionField<Name, boolean> &
  Pick<ComponentProps<typeof LabelledSwitch>, 'label' | 'labelProps' | 'testID'>;

/** A switch in a form's section. */
export function SwitchField<Name extends string>({
  section,
  onChange,
  name,
  labelProps = bold,
  ...field
}: SwitchFieldProps<Name>) {
  return (
    <LabelledSwitch
      {...field}
      labelProps={labelProps}
      onToggleClick={value => onChange(actionNamedAfter(name), value)}
      value={usePart(section, state => state[name])}
    />
  );
}

const bold = { weight: 'bold' } as const;
