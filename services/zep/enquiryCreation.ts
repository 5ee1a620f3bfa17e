import { isAxiosError } from 'axios';
import { type CreateEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { cloudWatchLogger } from '@/core/http/errorLog';
import { isOn } from '@/core/settings/remoteSettings';
import { store } from '@/core/store/store';
import { asId, asRecord, mapped, type Read } from '@/core/values/readers';
import { buildNumber, versionName } from '@/platform/appVersion';
import { type ServiceResult } from '@/services/serviceResult';
import { operation } from '@/services/shapes/operation';
import { changingLead, given, lastingWrite, write } from '@/services/shapes/requests';
import { writeFailure } from '@/services/shapes/zepShapes';

const asIdRecord = asRecord({ $oid: asId });
const asBareId = mapped(asId, $oid => ({ $oid }));
const asCreateEnquiryAnswer = asRecord({
  /** The id of the new enquiry */
  webform_data_id: value => asIdRecord(value) ?? asBareId(value),
});
type CreateEnquiryAnswer = Read<typeof asCreateEnquiryAnswer>;

/** Log record of one attempt to create an enquiry. It helps to find out why an enquiry is missing on the back end. */
type CreateEnquiryTrackingRecord = {
  userData: unknown;
  payload: CreateEnquiryPayload;
  fromLocalStorage: boolean;
  apiStartTime: Date;
  device: string;
  version: string;
  outletId: string | undefined;
  apiEndTime?: Date;
  successResponse?: unknown;
  isError?: true;
  errorResponse?: unknown;
  errorMessage?: string;
  isCatchBlock?: true;
  totalEndTime?: Date;
};

const failureText = writeFailure('CREATE_LEAD');

/**
 * Reads the id of the new enquiry. Throws if there is none: the response may then be a network's login page instead of
 * the service's response, so it is unknown whether the enquiry was created.
 */
function namedEnquiry(body: unknown): CreateEnquiryAnswer {
  const answer = asCreateEnquiryAnswer(body);
  if (answer) return answer;
  throw new Error(failureText);
}

const creation = {
  data: namedEnquiry,
  refusalText: () => failureText,
  refusalData: 'body',
  fixedText: failureText,
} as const;
const createEnquiry = operation(
  changingLead(write('ZEP_ENQUIRIES', 'CREATE_LEAD', given<CreateEnquiryPayload>)),
  creation,
);
const createQueuedEnquiry = operation(
  changingLead(lastingWrite('ZEP_ENQUIRIES', 'CREATE_LEAD', given<CreateEnquiryPayload>)),
  creation,
);

/** Creates an enquiry. `isFromQueue` means that it was saved offline and is sent only now. */
export async function postCreateEnquiry(
  payload: CreateEnquiryPayload,
  isFromQueue = false,
): Promise<ServiceResult<CreateEnquiryAnswer>> {
  // A payload from the store is frozen, so copy it before adding a field.
  const body = Object.isFrozen(payload) ? { ...payload } : payload;
  if (isFromQueue) Object.assign(body, { enquiryFromLocalStorage: true });

  const { userDetails, currentOutlet } = store.getState().auth;
  const attempt: CreateEnquiryTrackingRecord = {
    userData: userDetails,
    payload: body,
    fromLocalStorage: isFromQueue,
    apiStartTime: new Date(),
    device: 'android',
    version: `${versionName} (${buildNumber})`,
    outletId: currentOutlet?._id,
  };
  const result = await (isFromQueue ? createQueuedEnquiry : createEnquiry)(body);
  if (isOn('ENQUIRY_CREATE_TRACKING')) {
    const record = { ...attempt, ...outcome(result, new Date()), totalEndTime: new Date() };
    void cloudWatchLogger('CREATE_ENQUIRY_TRACKING', record);
  }
  return result;
}

function outcome(
  result: ServiceResult<CreateEnquiryAnswer>,
  apiEndTime: Date,
): Partial<CreateEnquiryTrackingRecord> {
  if (!result.error) return { apiEndTime, successResponse: result.data };
  const isAnswered = result.data !== undefined && !(result.data instanceof Error);
  if (isAnswered) return { apiEndTime, isError: true, errorResponse: result.data };
  return {
    isError: true,
    isCatchBlock: true,
    errorMessage: result.message,
    // Don't log the error itself: it contains the request with its cookie, tokens and keys.
    errorResponse: isAxiosError(result.data)
      ? {
          message: result.data.message,
          status: result.data.response?.status,
          data: result.data.response?.data,
        }
      : { message: result.message },
  };
}
