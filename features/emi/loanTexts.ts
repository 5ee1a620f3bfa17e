import { numberRegex } from '@/core/values/numbers';

/** The number that a typed text begins with; 0 without one. */
export const amountIn = (text: string) => Number.parseFloat(text) || 0;
export const monthsIn = (text: string) => Number.parseInt(text, 10) || 0;

/** A change that exceeds the maximum is refused: the text stays what it was. */
const within = (digits: string, before: string, maximum: number) =>
  Number(digits) > maximum ? before : digits;

/** An amount as it is typed or pasted, with or without its separators. It never begins with 0. */
export const typedAmount = (typed: string, before: string, maximum = Infinity) =>
  within(numberRegex(typed).replace(/^0+/, ''), before, maximum);

export const typedMonths = (typed: string, before: string, maximum: number) =>
  within(numberRegex(typed), before, maximum);

/** 007 is 7; 0.5 stays. */
export const withoutLeadingZeros = (text: string) => text.replace(/^0+(?=\d)/, '');
