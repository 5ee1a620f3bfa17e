import { Config } from '@/core/settings/config';
import { idOf, type SelectionValue } from '@/core/values/selection';

type Mode = SelectionValue | null | undefined;

const isOneOf =
  (...ids: string[]) =>
  (mode: Mode) =>
    ids.includes(idOf(mode) ?? '');

/** Tells whether the customer and the staff meet in this mode of contact. Only then can a test drive take place. */
export const isVisitLikeMode = isOneOf(
  Config.SHOWROOM_VISIT_ID,
  Config.VISIT_TO_CUSTOMER_ID,
  Config.EVENT_ID,
);

/** Tells whether the customer is contacted by phone, so that the call may remain unanswered. */
export const isCallLikeMode = isOneOf(Config.CALL_ID, Config.PHONE_AND_EMAIL_ID);
