import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { refusals } from '@/widgets/form/refusedField';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { lightColors } from '@/widgets/theme/theme';
import { AccordianHeader, type AccordianHeaderProps } from './AccordianHeader';

type AccordianBoxProps = Omit<AccordianHeaderProps, 'expanded' | 'onPress'> & {
  children?: ReactNode;
  /** Whether the box is open at first. */
  isExpanded?: boolean;
  /** Name of the form's field in the box. The box opens when this field has a validation error. */
  field?: string;
};

export function AccordianBox({ children, isExpanded = false, field, ...header }: AccordianBoxProps) {
  const [expanded, setExpanded] = useState(isExpanded);
  useEffect(
    () =>
      refusals.subscribe(refusal => {
        if (field && refusal?.field === field) setExpanded(true);
      }),
    [field],
  );
  return (
    <View style={styles.frame}>
      <AccordianHeader {...header} expanded={expanded} onPress={() => setExpanded(!expanded)} />
      {expanded && (
        <View style={globalStyles.horizontalSpacing} testID="accordian-box-content">
          {children}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    marginBottom: 12,
    borderWidth: 1,
    borderColor: lightColors.grey5,
    borderRadius: 5,
    backgroundColor: lightColors.background,
  },
});
