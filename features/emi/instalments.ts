import { exactProduct } from '@/core/values/numbers';

/** The costs of a loan */
export type Instalments = { emiPerMonth: number; totalInterest: number; totalAmountPayable: number };

/**
 * Returns the costs of a loan with interest on the balance, which shrinks with each instalment. The costs aren't
 * rounded.
 */
export function calculateCompoundEmi(principal: number, months: number, annualRate: number): Instalments {
  const monthlyRate = annualRate / 100 / 12;
  // Equals 1 - (1 + monthlyRate) ** -months. This form is also exact for a tiny rate, which would get lost when added
  // to 1.
  const repaidShare = -Math.expm1(-months * Math.log1p(monthlyRate));
  const emiPerMonth = (principal * monthlyRate) / repaidShare;
  const totalAmountPayable = months * emiPerMonth;
  return { emiPerMonth, totalInterest: totalAmountPayable - principal, totalAmountPayable };
}

/**
 * Returns the costs of a loan with interest on the whole principal for the whole term. The costs aren't rounded yet.
 * The interest often ends in half a rupiah, so it is calculated exactly: a floating-point error could cause it to be
 * rounded down later.
 */
export function calculateSimpleInterestEmi(
  principal: number,
  months: number,
  annualRate: number,
): Instalments {
  const totalInterest = exactProduct(principal, annualRate, months) / 1200;
  const totalAmountPayable = principal + totalInterest;
  return { emiPerMonth: totalAmountPayable / months, totalInterest, totalAmountPayable };
}

/**
 * Returns the costs of a loan in whole rupiah. The total is the sum of the principal and the rounded interest, so these
 * three amounts always add up. The instalment is rounded separately, so all instalments together can differ slightly
 * from the total. `withInterest` calculates the costs if there is an interest rate.
 */
export function instalmentsOf(
  principal: number,
  months: number,
  annualRate: number,
  withInterest: typeof calculateCompoundEmi,
): Instalments {
  if (annualRate <= 0) {
    return { emiPerMonth: Math.round(principal / months), totalInterest: 0, totalAmountPayable: principal };
  }
  const { emiPerMonth, totalInterest } = withInterest(principal, months, annualRate);
  const interest = Math.round(totalInterest);
  return {
    emiPerMonth: Math.round(emiPerMonth),
    totalInterest: interest,
    totalAmountPayable: principal + interest,
  };
}
