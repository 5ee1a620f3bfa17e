import { t } from '@/i18n/i18n';

export const generateYesOrNo = (value: unknown) => t(value ? 'common.actions.yes' : 'common.actions.no');

/**
 * Tells whether a record's value means yes, which is the number 1.
 * @public
 */
export const changeNumberToBoolean = (value: unknown) => value === 1;
