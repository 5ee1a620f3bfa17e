import { type ComponentProps } from 'react';
import { t } from '@/i18n/i18n';
import { fieldStyles } from '@/widgets/inputs/inputStyles';
import { TextField } from './TextField';

type RemarksFieldProps = Omit<
  ComponentProps<typeof TextField<'remarks'>>,
  'name' | 'label' | 'multiline' | 'style'
>;

/** Room for a few lines. */
export const RemarksField = (field: RemarksFieldProps) => (
  <TextField
    {...field}
    label={t('addFollowUps.placeholders.remarks')}
    multiline
    name="remarks"
    style={fieldStyles.lines}
  />
);
