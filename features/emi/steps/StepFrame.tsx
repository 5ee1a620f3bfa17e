import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { monthsText } from '@/features/emi/emiCalculation';
import { useEmiCalculatorV2 } from '@/features/emi/EmiCalculatorV2Provider';
import { type EmiStep } from '@/features/emi/emiState';
import { amountIn } from '@/features/emi/loanTexts';
import { money } from '@/features/emi/money';
import { t, type TextKey } from '@/i18n/i18n';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { Button } from '@/widgets/buttons/Button';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Pressable } from '@/widgets/theme/Pressable';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';

/**
 * A step of the loan calculator: the earlier inputs, the step's own question, and the button that leads to the next
 * step.
 */
export function StepFrame({ children, footer }: { children: ReactNode; footer: ReactNode }) {
  const { vehicleCost, downPayment, durationMonths, stepIndex, goToStep } = useEmiCalculatorV2();
  const inputs: { step: EmiStep; label: TextKey; value: string }[] = [
    {
      step: 'vehicleCost',
      label: 'emiCalculator.headings.loanAmount',
      value: money(amountIn(vehicleCost)),
    },
    {
      step: 'downPayment',
      label: 'emiCalculator.headings.downPayment',
      value: money(amountIn(downPayment)),
    },
    { step: 'duration', label: 'emiCalculator.headings.duration', value: monthsText(durationMonths) },
  ];
  return (
    <KeyboardAvoidingView behavior="padding" style={globalStyles.fill}>
      {inputs.slice(0, stepIndex).map(({ step, label, value }, place) => (
        <SummaryRow
          // The earlier inputs look like stacked cards, with the latest in front.
          containerStyle={{ width: `${100 - 10 * (stepIndex - place)}%` }}
          key={step}
          label={t(label)}
          onPress={() => goToStep(step)}
          value={value}
        />
      ))}
      <View style={styles.panel}>
        <ScrollViewWrapper bounces={false} contentContainerStyle={styles.content}>
          {children}
        </ScrollViewWrapper>
        {footer}
      </View>
    </KeyboardAvoidingView>
  );
}

type SummaryRowProps = {
  label: string;
  value: string;
  onPress: () => void;
  containerStyle: StyleProp<ViewStyle>;
};

/** An earlier input. Pressing it goes back to its step. */
const SummaryRow = ({ label, value, onPress, containerStyle }: SummaryRowProps) => (
  <Pressable onPress={onPress} style={[styles.summary, containerStyle]} testID="emi-summary-row">
    <Text color={lightColors.grey2} style={globalStyles.fill} variant="h5">
      {label}
    </Text>
    <Text variant="h5" weight="bold">
      {value}
    </Text>
    <SvgIcon color={lightColors.grey3} height={16} icon="CaretDownOutline" width={16} />
  </Pressable>
);

type StepFooterProps = { label: string; onPress: () => void; disabled?: boolean; showArrow?: boolean };

export const StepFooter = ({ label, onPress, disabled = false, showArrow = true }: StepFooterProps) => (
  <View style={styles.footer}>
    <Button
      buttonColorVariant={disabled ? 'primaryRed-disabled' : 'primaryRed'}
      buttonRounded="sm"
      disabled={disabled}
      onPress={onPress}
      rightIcon={showArrow && <SvgIcon color={lightColors.white} height={16} icon="RightArrow" width={16} />}
      testID="emi-next-button"
    >
      {label}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  summary: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    minHeight: 48,
    marginBottom: 2,
    paddingHorizontal: space.md,
    borderTopLeftRadius: corner.lg,
    backgroundColor: lightColors.white,
  },
  panel: { flex: 1, borderTopLeftRadius: corner.lg, backgroundColor: lightColors.white },
  content: { padding: space.lg, gap: space.lg },
  footer: {
    padding: space.lg,
    paddingTop: space.md,
    borderTopWidth: 1,
    borderTopColor: lightColors.lightGrey,
  },
});
