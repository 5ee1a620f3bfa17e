import { type ComponentProps } from 'react';
import { countryPriceFormatter, numberRegex } from '@/core/values/numbers';
import { TextField } from './TextField';

/** An amount of money in a form's section: the section holds its digits, the field groups them. */
export function AmountField<Name extends string>({
  section,
  onChange,
  ...field
}: ComponentProps<typeof TextField<Name>>) {
  return (
    <TextField
      keyboardType="number-pad"
      selectTextOnFocus
      {...field}
      format={text => countryPriceFormatter(text, true)}
      onChange={(type, text) => onChange(type, numberRegex(text))}
      section={section}
    />
  );
}
