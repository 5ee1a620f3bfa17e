import { getCurrencySymbol } from '@/core/settings/build';
import { countryPriceFormatter } from '@/core/values/numbers';
import { useEmiCalculatorV2 } from '@/features/emi/EmiCalculatorV2Provider';
import { emiLimits } from '@/features/emi/emiLimits';
import { typedAmount } from '@/features/emi/loanTexts';
import { t } from '@/i18n/i18n';
import { Input } from '@/widgets/inputs/Input';
import { StepFooter, StepFrame } from './StepFrame';

export function StepVehicleCost() {
  const { vehicleCost, updateInput } = useEmiCalculatorV2();
  return (
    <AmountStep
      amount={vehicleCost}
      label={t('emiCalculator.placeholders.whatIsTheCostOfTheVehicle', { currency: getCurrencySymbol() })}
      onType={typed => updateInput('VEHICLE_COST', typedAmount(typed, vehicleCost, emiLimits().maxAmount))}
      placeholder={t('emiCalculator.placeholders.enterCostOfTheVehicle')}
      testID="emi-vehicle-cost-input"
    />
  );
}

/**
 * The step for the down payment. The user can type more than the vehicle's cost, because the amount is checked only
 * when they go to the next step.
 */
export function StepDownPayment() {
  const { downPayment, updateInput } = useEmiCalculatorV2();
  return (
    <AmountStep
      amount={downPayment}
      label={t('emiCalculator.placeholders.enterDownPayment')}
      onType={typed => updateInput('DOWN_PAYMENT', typedAmount(typed, downPayment))}
      placeholder={t('emiCalculator.placeholders.enterDownPayment')}
      testID="emi-down-payment-input"
    />
  );
}

type AmountStepProps = {
  amount: string;
  label: string;
  placeholder: string;
  onType: (typed: string) => void;
  testID: string;
};

function AmountStep({ amount, onType, ...field }: AmountStepProps) {
  const { goToNextStep } = useEmiCalculatorV2();
  return (
    <StepFrame footer={<StepFooter label={t('common.actions.next')} onPress={goToNextStep} />}>
      <Input
        {...field}
        autoFocus
        keyboardType="numeric"
        onChangeText={onType}
        returnKeyType="done"
        selectTextOnFocus
        value={countryPriceFormatter(amount, true)}
      />
    </StepFrame>
  );
}
