import { type ComponentProps } from 'react';
import { EmailInput } from '@/widgets/inputs/EmailInput';
import { TextField } from './TextField';

export const EmailField = <Name extends string>(field: ComponentProps<typeof TextField<Name>>) => (
  <TextField {...field} Box={EmailInput} />
);
