/*
 * Checks phone numbers against the market's rules and prepares them for input fields and calls.
 * The rules, the length limit and the country code are read from the remote settings at each call.
 * A check works through the number from left to right: prefix, sequence, then the remaining
 * characters. It stops at the first broken rule and returns its translated message.
 */
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { type PhoneRules } from '@/core/settings/settingTypes';
import { t } from '@/i18n/i18n';
import { numberRegex } from './numbers';

type PhoneCheck = { error: boolean; message: string };

/**
 * Shared by all successful checks, so callers mustn't change it.
 */
const passed: PhoneCheck = { error: false, message: '' };
const failed = (message: string): PhoneCheck => ({ error: true, message });

/** Checks a typed phone number against the current rules of the market. */
export const validateMobileRegex = (number: string) =>
  validatePhoneByConfig(number, getValueFromGrowthBook('MOBILE_NUMBER_VALIDATION_CONFIG'));

/**
 * An empty number passes, as does any number without rules, so this doesn't check that a number
 * was entered. Malformed rules, such as a `null` list of prefixes, make `check` throw, which
 * becomes a failed result here.
 */
export function validatePhoneByConfig(number: string, rules: PhoneRules | null | undefined): PhoneCheck {
  try {
    return number && rules ? check(number, rules) : passed;
  } catch {
    return failed('An unexpected error occurred');
  }
}

function check(number: string, rules: PhoneRules): PhoneCheck {
  const { allowPrefix = [], optionalPrefix = [], sequence = [], remainingDigitsLength } = rules;
  // Returns the first match in list order, not the longest, so the order of the prefixes in the
  // rules matters.
  const startOf = (text: string, starts: string[]) => starts.find(start => text.startsWith(start));

  // Optional prefixes are tried only if there are no required ones. It is no error if none of them
  // matches.
  const prefix = startOf(number, allowPrefix.length > 0 ? allowPrefix : optionalPrefix);
  if (allowPrefix.length > 0 && prefix === undefined) {
    return failed(
      t('createEnquiry.personalInformation.errors.mobileNumberShouldStartWith', {
        prefix: allowPrefix.join(','),
      }),
    );
  }

  // The part of the number accepted so far. Error messages quote it: "+913099" fails after
  // "+9130".
  let read = prefix ?? '';
  for (const { allowed } of sequence) {
    const next = startOf(number.slice(read.length), allowed);
    if (next === undefined) {
      return failed(
        t('createEnquiry.personalInformation.errors.mobileNumberShouldContinue', {
          firstPrefix: read,
          secondPrefix: allowed.join(','),
        }),
      );
    }
    read += next;
  }

  const rest = number.slice(read.length);
  // The accepted part isn't tested, so the "+" of a matched prefix is allowed.
  if (rules.digitsOnly && /\D/.test(rest)) {
    const message = t('createEnquiry.personalInformation.errors.mobileNumberOnlyDigits');
    return failed(optionalPrefix.length > 0 ? `(${rest}) ${message}` : message);
  }
  // An exact length replaces the minimum and maximum. The type is tested because 0 is a valid
  // length too.
  if (typeof remainingDigitsLength === 'number') {
    return rest.length === remainingDigitsLength
      ? passed
      : failed(
          t('createEnquiry.personalInformation.errors.mobileNumberRemainingLength', {
            remainingLength: remainingDigitsLength,
          }),
        );
  }
  // Counts the digits of the whole number, including the prefix: "+40123" has 5.
  return checkLength(numberRegex(number).length, rules);
}

function checkLength(digits: number, { minLength, maxLength }: PhoneRules): PhoneCheck {
  // A limit of 0 counts as no limit. Both limits are inclusive: with a maximum of 4, four digits
  // pass and five fail.
  if (minLength && digits < minLength) {
    return failed(
      t('createEnquiry.personalInformation.errors.mobileNumberMinimumDigits', { minDigits: minLength }),
    );
  }
  if (maxLength && digits > maxLength) {
    return failed(
      t('createEnquiry.personalInformation.errors.mobileNumberMaximumDigits', { maxDigits: maxLength }),
    );
  }
  return passed;
}

/** Removes characters that a phone field doesn't accept, and cuts the text to the longest allowed number. */
export const mobileNumberRestriction = (text: string) =>
  numberRegex(text).slice(0, getValueFromGrowthBook('MAX_MOBILE_NUMBER_LIMIT'));

/** Returns a number for a "tel:" link. It gets the market's prefix unless it already contains a "+". */
export function getPhoneNumberAppendedWithPrefix(number: string | null | undefined): string {
  if (number?.includes('+')) return number;
  return `${getValueFromGrowthBook('PREFIX_MOBILE_NUMBER')?.prefix ?? ''}${number ?? ''}`;
}
