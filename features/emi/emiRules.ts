import { type TextKey } from '@/i18n/i18n';
import { type EmiStep, type LoanInputs } from './emiState';
import { amountIn, monthsIn } from './loanTexts';

/** Returns the validation error that keeps the user on a step, or undefined if the input is valid. */
export function stepFault(step: EmiStep, loan: LoanInputs): TextKey | undefined {
  const cost = amountIn(loan.vehicleCost);
  const downPayment = amountIn(loan.downPayment);
  switch (step) {
    case 'vehicleCost':
      return cost > 0 ? undefined : 'emiCalculator.errors.enterValidCostOfTheVehicle';
    case 'downPayment':
      if (downPayment <= 0) return 'emiCalculator.errors.enterValidDownPayment';
      return downPayment > cost ? 'emiCalculator.errors.downPaymentCannotBeGreaterThanLoanAmount' : undefined;
    case 'duration':
      return monthsIn(loan.durationMonths) > 0 ? undefined : 'emiCalculator.errors.enterValidDuration';
    case 'interestRate':
      return amountIn(loan.interestRate) > 0 ? undefined : 'emiCalculator.errors.enterValidInterestRate';
    case 'overview':
      return undefined;
  }
}
