import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { type ServiceResult } from '@/services/serviceResult';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { fetchEnquiryDetails } from '@/services/zep/leads';
import { type Action, refusalOf } from './allowedActions';
import { refuseOvertaken } from './overtaken';

type Failure = Extract<ServiceResult, { error: true }>;

/** Loads an enquiry as it is stored now. Returns an error if there is none. */
export async function readEnquiry(id: string): Promise<Failure | { error: false; data: EnquiryRecord }> {
  const result = await fetchEnquiryDetails(id);
  if (result.error) return result;
  const enquiry = result.data?.data;
  return enquiry
    ? { error: false, data: enquiry }
    : { error: true, message: t('enquiryDetails.error.notFound') };
}

/** Refuses a change if the rule of its action forbids it for this enquiry. */
function refuseByRule(action: Action, enquiry: EnquiryRecord): Failure | undefined {
  const refusal = refusalOf(action, enquiry);
  return refusal === undefined ? undefined : refuseOvertaken(refusal);
}

type Change<Result> = {
  /** The action whose rule is asked, or a function that returns an error if the change isn't possible */
  rule: Action | ((enquiry: EnquiryRecord) => Failure | undefined);
  write: (enquiry: EnquiryRecord) => Promise<Result>;
  /** Whether the change is sent even if the enquiry can't be loaded. The service then decides. */
  isSentUnread?: boolean;
};

/**
 * Changes an existing enquiry. Use this function for each change that isn't possible in every status, because somebody
 * else may have sold or lost the enquiry since it was opened: the function loads the enquiry again, asks the rule, and
 * only then writes.
 */
export async function changeEnquiry<Result>(
  id: string,
  { rule, write, isSentUnread = false }: Change<Result>,
): Promise<Result | Failure> {
  const present = await readEnquiry(id);
  if (present.error && !isSentUnread) return present;
  if (present.error) toast.leaveToPage(present.message);
  const enquiry = present.error ? { _id: id } : present.data;
  const refusal = typeof rule === 'function' ? rule(enquiry) : refuseByRule(rule, enquiry);
  return refusal ?? write(enquiry);
}
