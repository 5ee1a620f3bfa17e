import {
  asDay,
  asFlag,
  asId,
  asListOf,
  asRecord,
  asText,
  orEmpty,
  type Read,
  type Reader,
} from '@/core/values/readers';
import { given, read, write } from '@/services/shapes/requests';
import { bodyData, inBody, inData, quiet, toasting, wholeBody } from '@/services/shapes/zepShapes';

// Which members of the team take leads today

export type AvailabilityChange = {
  availability: 0 | 1;
  designation_code: string;
  assignToSMorTL: boolean;
  fromDate: string;
  toDate: string;
};

/**
 * Reads a day of an absence. A text that isn't a valid date is kept, because a member without any date would count as
 * available.
 */
const asWrittenDay: Reader<string> = value => asDay(value) ?? asText(value);

/** An absence of a team member. */
const asUnavailability = asRecord(
  { user_id: asId },
  {
    from_date: asWrittenDay,
    to_date: asWrittenDay,
    /** Whether a manager gets the member's leads during the absence. `sm_id` is the manager's id. */
    assignToSMorTL: asFlag,
    sm_id: asText,
  },
);
export type Unavailability = Read<typeof asUnavailability>;

/** Changes whether the signed-in user takes leads. */
export const changeUserAvailability = quiet(
  write('ZEP_ENQUIRIES', 'USER_AVAILABILITY', given<AvailabilityChange>),
  bodyData,
);
export const fetchUserAvailability = toasting(
  read('ZEP_ENQUIRIES', 'GET_USER_AVAILABILITY', (userId: string) => ({ user_id: userId })),
  inBody(asRecord({ data: orEmpty(asRecord({}, { is_avalable: asId, avaibilty_can_be_changed: asFlag })) })),
);
export const fetchUnavailableSalesExecutives = toasting(
  read('ZEP_ENQUIRIES', 'GET_UNAVAILBALE_SALES_EXECUTIVE_LIST'),
  inData(asListOf(asUnavailability)),
);
/** The availability of a team member. Dates are "YYYY-MM-DD", and only sent for an absence. */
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

/** Changes the availability of a team member. Used by the member's manager. */
export const postUserUnAvailabiltyDetails = toasting(
  write('ZEP_ENQUIRIES', 'USER_AVAILABILITY', given<UserAvailabilityPayload>),
  wholeBody,
);
