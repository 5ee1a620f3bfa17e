import { isAxiosError } from 'axios';
import { type CreateEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { cloudWatchLogger } from '@/core/http/errorLog';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { store } from '@/core/store/store';
import { memberOf } from '@/core/values/outsideValues';
import { buildNumber, versionName } from '@/platform/appVersion';
import { isRefused, type ServiceResult, type ZepResponse } from '@/services/serviceResult';
import { operation } from '@/services/shapes/operation';
import { changingLead, given, write } from '@/services/shapes/requests';
import { wholeBody, writeFailure } from '@/services/shapes/zepShapes';

type CreateEnquiryAnswer = ZepResponse & {
  /** The new enquiry. */
  webform_data_id?: { $oid: string };
};

/** One attempt to create an enquiry, for those who look into lost enquiries. */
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

const request = changingLead(write('ZEP_ENQUIRIES', 'CREATE_LEAD', given<CreateEnquiryPayload>));
const failureText = writeFailure(request.key);

/** Created is only what the answer names an id for: an empty one may come from the network. */
const createEnquiry = operation(request, {
  data: wholeBody<CreateEnquiryAnswer>,
  refuses: body => isRefused(body) || !memberOf(memberOf(body, 'webform_data_id'), '$oid'),
  refusalText: () => failureText,
  refusalData: 'body',
  fixedText: failureText,
});

/** `isFromQueue`: the enquiry was saved without network and is sent only now. */
export async function postCreateEnquiry(
  payload: CreateEnquiryPayload,
  isFromQueue = false,
): Promise<ServiceResult<CreateEnquiryAnswer>> {
  // What comes straight from the store can't be written to.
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
  const result = await createEnquiry(body);
  if (isFeatureEnabledGrowthBook('ENQUIRY_CREATE_TRACKING')) {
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
    // The fault itself holds the request with its cookie, tokens and keys.
    errorResponse: isAxiosError(result.data)
      ? {
          message: result.data.message,
          status: result.data.response?.status,
          data: result.data.response?.data,
        }
      : { message: result.message },
  };
}
