import { type ReactNode, useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnchoredField } from '@/widgets/form/FieldAnchor';
import { refusals } from '@/widgets/form/refusedField';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { lightColors } from '@/widgets/theme/theme';
import { AccordianHeader, type AccordianHeaderProps } from './AccordianHeader';

type AccordianBoxProps = Omit<AccordianHeaderProps, 'expanded' | 'onPress'> & {
  children?: ReactNode;
  /** Whether the box is open at first. */
  isExpanded?: boolean;
};

/** A box that can be closed. In a field of a form, it opens when the field has a validation error. */
export function AccordianBox({ children, isExpanded = false, ...header }: AccordianBoxProps) {
  const [expanded, setExpanded] = useState(isExpanded);
  const field = useContext(AnchoredField);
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
