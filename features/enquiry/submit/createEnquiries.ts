import { type CreateEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { toast } from '@/core/screen/toast';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { mayHaveWorked, refusalReason, type ServiceResult } from '@/services/serviceResult';
import { postCreateEnquiry } from '@/services/zep/enquiryCreation';

/**
 * The result, with the id of the new enquiry, which is needed to send a quotation. There is no id if several enquiries
 * were created, because no quotation is sent for just one of them.
 */
type Created = ServiceResult<string>;

/**
 * Creates the enquiry or, if the market's settings ask for it, one enquiry for each vehicle that the customer wants.
 * Shows the outcome.
 */
export function createEnquiries(enquiry: CreateEnquiryPayload): Promise<Created> {
  if (!isOn('CREATE_MULTIPLE_ENQUIRY_BASED_ON_QUANTITY')) return createOne(enquiry);
  const single = { ...enquiry, quantity: '1' };
  const quantity = Number(enquiry.quantity);
  return quantity > 1 ? createSeveral(single, Math.ceil(quantity)) : createOne(single);
}

async function createOne(enquiry: CreateEnquiryPayload): Promise<Created> {
  const result = await postCreateEnquiry(enquiry);
  if (result.error) {
    toast.error(refusalReason(result));
    return result;
  }
  toast.success(createdText());
  return { error: false, data: result.data?.webform_data_id.$oid };
}

/** Limit of simultaneous requests, so that servers and phones aren't overloaded */
const MOST_AT_A_TIME = 5;

/**
 * Creates several enquiries, and returns an error only if all requests have failed. If one of them may have created an
 * enquiry although its response was lost, returns the error of that request, so that the user's next attempt checks for
 * duplicates first.
 */
async function createSeveral(enquiry: CreateEnquiryPayload, quantity: number): Promise<Created> {
  const failures: (Created & { error: true })[] = [];
  let left = quantity;
  async function createNext() {
    while (left > 0) {
      left -= 1;
      const result = await postCreateEnquiry({ ...enquiry });
      if (result.error) failures.push(result);
    }
  }
  await Promise.all(Array.from({ length: MOST_AT_A_TIME }, createNext));

  const created = quantity - failures.length;
  const [first] = failures;
  if (!first) toast.success(`${quantity} ${createdText()}`);
  else if (created === 0) toast.error(refusalReason(first));
  else toast.error(`${created} - ${createdText()} & ${failures.length} - ${failedText()}`);
  return created === 0 && first ? (failures.find(mayHaveWorked) ?? first) : { error: false };
}

const createdText = () => t('createEnquiry.TermsAndConditions.actions.enquirySuccessFullyCreated');
const failedText = () => t('createEnquiry.TermsAndConditions.actions.enquiryFailedStatus');
