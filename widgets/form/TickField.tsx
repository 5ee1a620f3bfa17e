import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { actionNamedAfter } from '@/core/screen/fieldReducer';
import { usePart } from '@/core/screen/screenStore';
import { CheckBox } from '@/widgets/inputs/CheckBox';
import { space } from '@/widgets/theme/tokens';
import { FieldAnchor } from './FieldAnchor';
import { type SectionField } from './sectionField';

type TickFieldProps<Name extends string> = SectionField<Name, boolean> &
  Omit<ComponentProps<typeof CheckBox>, 'checked' | 'setChecked' | 'status'>;

/** A check box in a form's section. */
export function TickField<Name extends string>({ section, onChange, name, ...box }: TickFieldProps<Name>) {
  const isTicked = usePart(section, state => state[name]);
  return (
    <FieldAnchor name={name}>
      <CheckBox
        containerStyle={styles.row}
        labelProps={{ variant: 'h5' }}
        {...box}
        checked={isTicked}
        setChecked={value => onChange(actionNamedAfter(name), value)}
      />
    </FieldAnchor>
  );
}

const styles = StyleSheet.create({ row: { paddingVertical: space.sm } });
