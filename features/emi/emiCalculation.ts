import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { type LoanInputs } from './emiState';
import {
  calculateCompoundEmi,
  calculateSimpleInterestEmi,
  type Instalments,
  instalmentsOf,
} from './instalments';
import { amountIn, monthsIn } from './loanTexts';

export type EmiResult = Instalments & {
  /** Price of the vehicle */
  loanAmount: number;
  /** Amount that is financed: the price minus the down payment */
  principalAmount: number;
  tenureDisplay: string;
  interestRateDisplay: string;
};

/** Formats a loan's term: whole years as years, anything else as months. */
export function formatTenure(months: number): string {
  const years = months / 12;
  if (years >= 1 && Number.isInteger(years)) {
    return `${years} ${t(years === 1 ? 'emiCalculator.headings.year' : 'emiCalculator.headings.years')}`;
  }
  return monthsText(months);
}

export const monthsText = (months: number | string) =>
  `${months} ${t(Number(months) === 1 ? 'emiCalculator.headings.month' : 'emiCalculator.headings.months')}`;

const nothingToPay: Instalments = { emiPerMonth: 0, totalInterest: 0, totalAmountPayable: 0 };

export function calculateEmi(loan: LoanInputs): EmiResult {
  const loanAmount = amountIn(loan.vehicleCost);
  const principal = loanAmount - amountIn(loan.downPayment);
  const months = monthsIn(loan.durationMonths);
  const rate = amountIn(loan.interestRate);
  const withInterest = isOn('EMI_COMPOUND_INTEREST') ? calculateCompoundEmi : calculateSimpleInterestEmi;
  return {
    ...(principal > 0 && months > 0 ? instalmentsOf(principal, months, rate, withInterest) : nothingToPay),
    loanAmount,
    principalAmount: Math.max(0, principal),
    tenureDisplay: formatTenure(months),
    interestRateDisplay: `${rate}%`,
  };
}

/** @public */
export const useEmiCalculation = () => calculateEmi;
