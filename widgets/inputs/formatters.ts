// Amounts and phone digits have one format in the whole app; the fields know them under these names.
export { countryPriceFormatter } from '@/core/values/numbers';
export { mobileNumberRestriction as validateMobileText } from '@/core/values/phones';

/** Takes out every "." and ",": the decimals then join the whole part, so never use it for money. */
export function removeFormatting(text: string | undefined): string | undefined {
  return text?.replace(/[.,]/g, '');
}

export function convertToImageName(path: string | undefined): string | undefined {
  return path ? path.split('/').at(-1) : undefined;
}

/** The last second of the day of `date`, in the device's time. */
export function lastSecondOf(date: Date | string | number = new Date()): Date {
  const endOfDay = new Date(date);
  endOfDay.setHours(23, 59, 59, 0);
  return endOfDay;
}
/** @public */
export const addHoursToDate = lastSecondOf;
