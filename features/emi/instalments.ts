import { exactProduct } from '@/core/values/numbers';

/** The costs of a loan */
export type Instalments = { emiPerMonth: number; totalInterest: number; totalAmountPayable: number };

/**
 * Returns the costs of a loan with interest on the balance, which shrinks with each instalment. The costs aren't
 * rounded.
 */
export function calculateCompoundEmi(principal: number, months: number, annualRate: number): Instalments {
  const monthlyRate = annualRate / 100 / 12;
  // This is 1 - (1 + rate) ^ -months. Calculated literally, a tiny rate would be lost beside the 1.
  const repaidShare = -Math.expm1(-months * Math.log1p(monthlyRate));
  const emiPerMonth = (principal * monthlyRate) / repaidShare;
  const totalAmountPayable = months * emiPerMonth;
  return { emiPerMonth, totalInterest: totalAmountPayable - principal, totalAmountPayable };
}

/**
 * Returns the costs of a loan with interest on the whole sum for the whole term. The costs aren't rounded, and the
 * product is exact: the interest often ends on half a rupiah, which an error in the last digit would round down.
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
 * Returns the costs of a loan in whole rupiah. The principal and its interest always add up to the total, while the
 * instalment is rounded on its own. `withInterest` is used only if there is an interest rate.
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
