import { exactProduct } from '@/core/values/numbers';

/** What a loan comes to, not rounded yet. */
export type Instalments = { emiPerMonth: number; totalInterest: number; totalAmountPayable: number };

/** The balance shrinks with each instalment, and the interest with it. */
export function calculateCompoundEmi(principal: number, months: number, annualRate: number): Instalments {
  const monthlyRate = annualRate / 100 / 12;
  // 1 - (1 + rate) ^ -months; written out, a tiny rate would vanish beside the 1.
  const repaidShare = -Math.expm1(-months * Math.log1p(monthlyRate));
  const emiPerMonth = (principal * monthlyRate) / repaidShare;
  const totalAmountPayable = months * emiPerMonth;
  return { emiPerMonth, totalInterest: totalAmountPayable - principal, totalAmountPayable };
}

/**
 * Interest on the whole sum for the whole term. The product is exact: often the interest ends on half a rupiah, and an
 * error in the last place would round it down.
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
 * What a loan comes to in whole rupiah. The sum financed and its interest are always the total; the instalment is rounded
 * by itself. The formula matters only with interest.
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
