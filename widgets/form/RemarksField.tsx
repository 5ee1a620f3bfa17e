import { type ComponentProps } from 'react';
import { t } from '@/i18n/i18n';
import { fieldStyles } from '@/widgets/inputs/inputStyles';
import { TextField } from './TextField';

type RemarksFieldProps = Omit<
  ComponentProps<typeof TextField<'remarks'>>,
  'name' | 'label' | 'multiline' | 'style'
> & { label?: string };

/** The field for remarks, with room for a few lines. */
export const RemarksField = ({
  label = t('addFollowUps.placeholders.remarks'),
  ...field
}: RemarksFieldProps) => (
  <TextField {...field} label={label} multiline name="remarks" style={fieldStyles.lines} />
);
