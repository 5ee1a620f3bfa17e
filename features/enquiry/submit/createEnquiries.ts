import { type CreateEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { toast } from '@/core/screen/toast';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { mayHaveWorked, refusalReason } from '@/services/serviceResult';
import { postCreateEnquiry } from '@/services/zep/enquiryCreation';

type Created = {
  /** Whether there is any new enquiry */
  isCreated: boolean;
  /** The only one's id */
  id?: string;
  /** Nothing says so, and yet there may be one: an answer was lost. */
  isUnsure: boolean;
};

/** Creates the enquiry or, where the market wants that, one for each vehicle of its quantity. Says how it ended. */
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
    return { isCreated: false, isUnsure: mayHaveWorked(result) };
  }
  toast.success(createdText());
  return { isCreated: true, id: result.data?.webform_data_id.$oid, isUnsure: false };
}

/** Servers and phones bear only so many at a time. */
const MOST_AT_A_TIME = 5;

async function createSeveral(enquiry: CreateEnquiryPayload, quantity: number): Promise<Created> {
  const refusals: string[] = [];
  let isUnsure = false;
  let left = quantity;
  async function createNext() {
    while (left > 0) {
      left -= 1;
      const result = await postCreateEnquiry({ ...enquiry });
      if (result.error) refusals.push(refusalReason(result));
      isUnsure ||= mayHaveWorked(result);
    }
  }
  await Promise.all(Array.from({ length: MOST_AT_A_TIME }, createNext));

  const created = quantity - refusals.length;
  const [first] = refusals;
  if (!first) toast.success(`${quantity} ${createdText()}`);
  else if (created === 0) toast.error(first);
  else toast.error(`${created} - ${createdText()} & ${refusals.length} - ${failedText()}`);
  return { isCreated: created > 0, isUnsure };
}

const createdText = () => t('createEnquiry.TermsAndConditions.actions.enquirySuccessFullyCreated');
const failedText = () => t('createEnquiry.TermsAndConditions.actions.enquiryFailedStatus');
