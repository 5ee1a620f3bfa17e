import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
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
    style={styles.lines}
  />
);

const styles = StyleSheet.create({ lines: { height: 100, paddingTop: 12, textAlignVertical: 'top' } });
