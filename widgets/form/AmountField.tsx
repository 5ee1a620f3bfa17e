import { type ComponentProps } from 'react';
import { countryPriceFormatter, numberRegex } from '@/core/values/numbers';
import { TextField } from './TextField';

/** A field for an amount of money. The form's section stores the digits only; the field shows them in groups. */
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
