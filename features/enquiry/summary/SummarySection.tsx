import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { LabelValuePairVertical } from '@/widgets/values/LabelValuePairVertical';
import { type ShownValue } from '@/widgets/values/shownValue';

/** A row of the summary: a label and its value. The row is hidden if `isShown` is false. */
export type SummaryRow = [label: string, value: ShownValue, isShown?: boolean];

export const SummaryHeading = ({ children }: { children: string }) => (
  <Text accessibilityRole="header" weight="bold">
    {children}
  </Text>
);

export const SummaryRows = ({ rows }: { rows: SummaryRow[] }) => (
  <AdaptiveGrid gap={space.md}>
    {rows.map(
      ([label, value, isShown = true], place) =>
        isShown && (
          <LabelValuePairVertical containerStyle={styles.row} key={place} label={label} value={value} />
        ),
    )}
  </AdaptiveGrid>
);

type SummarySectionProps = { title: string; step: number; children: ReactNode };

/** Shows what was entered in one step, with a button that leads back to it. The section is closed at first. */
export function SummarySection({ title, step, children }: SummarySectionProps) {
  const { onStepperChange } = useCreateEnquiry();
  return (
    <AccordianBox
      onEdit={() => onStepperChange('JUMP_TO_STEP', step)}
      testID={`enquiry-summary-${step}`}
      title={title}
    >
      <View style={styles.content}>{children}</View>
    </AccordianBox>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.md, paddingVertical: space.md },
  row: { paddingVertical: space.sm },
});
