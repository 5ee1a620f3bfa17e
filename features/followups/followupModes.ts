import { Config } from '@/core/settings/config';
import { idOf, type SelectionValue } from '@/core/values/selection';

type Mode = SelectionValue | null | undefined;

const isOneOf =
  (...ids: string[]) =>
  (mode: Mode) =>
    ids.includes(idOf(mode) ?? '');

/** Tells whether customer and staff meet, so that a test drive is possible. */
export const isVisitLikeMode = isOneOf(
  Config.SHOWROOM_VISIT_ID,
  Config.VISIT_TO_CUSTOMER_ID,
  Config.EVENT_ID,
);

/** Tells whether the customer is called, and may not have answered. */
export const isCallLikeMode = isOneOf(Config.CALL_ID, Config.PHONE_AND_EMAIL_ID);
