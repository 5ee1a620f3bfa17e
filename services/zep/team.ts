import { type ZepResponse } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import { bodyData, quiet, toasting, wholeBody } from '@/services/shapes/zepShapes';

// Who of the team takes leads today

export type AvailabilityChange = {
  availability: 0 | 1;
  designation_code: string;
  assignToSMorTL: boolean;
  fromDate: string;
  toDate: string;
};

/** An absence of a team member. */
export type Unavailability = {
  user_id: string;
  from_date: string;
  to_date: string;
  /** Whether a manager gets the member's leads, and which */
  assignToSMorTL?: boolean;
  sm_id?: string;
};

/** The signed-in user's own switch. */
export const changeUserAvailability = quiet(
  write('ZEP_ENQUIRIES', 'USER_AVAILABILITY', given<AvailabilityChange>),
  bodyData<unknown>,
);
export const fetchUserAvailability = toasting(
  read('ZEP_ENQUIRIES', 'GET_USER_AVAILABILITY', (userId: string) => ({ user_id: userId })),
  wholeBody<ZepResponse<{ is_avalable?: string | number; avaibilty_can_be_changed?: string | number }>>,
);
export const fetchUnavailableSalesExecutives = toasting(
  read('ZEP_ENQUIRIES', 'GET_UNAVAILBALE_SALES_EXECUTIVE_LIST'),
  bodyData<Unavailability[]>,
);
/** Days are "YYYY-MM-DD", and given only for an absence. */
export type UserAvailabilityPayload = {
  user_id: string;
  designation_code: string;
  assignToSMorTL: boolean;
  availability: 0 | 1;
  fromDate?: string;
  toDate?: string;
  /** The manager who gets the member's leads */
  sm_id?: string;
};

/** Of a member, by the manager. */
export const postUserUnAvailabiltyDetails = toasting(
  write('ZEP_ENQUIRIES', 'USER_AVAILABILITY', given<UserAvailabilityPayload>),
  wholeBody<ZepResponse>,
);
