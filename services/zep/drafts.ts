import { type CreateEnquiryPayload, type EditEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { type QuotationPayload } from '@/core/enquiry/quotationPayload';
import { type EndpointKey } from '@/core/http/endpoints';
import { type ZepResponse } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import { firstRecordOfData, passThrough, wholeBody } from '@/services/shapes/zepShapes';
import { type LeadListItem } from './leadRecords';
import { type PrebookingPayload } from './prebookings';

/** A form as it was left, in the fields of the request that it would have sent. */
type Draft<Payload> = Partial<Payload> & {
  _id: string;
  lead_id?: string;
  submitted_on?: string;
};

export type EnquiryDraft = Draft<CreateEnquiryPayload>;
export type PrebookingDraft = Draft<PrebookingPayload>;
export type QuotationDraft = Draft<QuotationPayload>;

/** A draft in a list: with what its card shows of the lead. */
export type DraftRow = Omit<LeadListItem, 'email_reminder_date'> & {
  lead_id?: string;
  /** As the form sent it: a list, or one text. */
  email_reminder_date?: string[] | string;
};

type Key = EndpointKey<'ZEP_ENQUIRIES'>;

const save = <Payload>(key: Key) =>
  passThrough(write('ZEP_ENQUIRIES', key, given<Partial<Payload>>), wholeBody<ZepResponse>);
const remove = (key: Key) =>
  passThrough(write('ZEP_ENQUIRIES', key, given<{ draft_id: string }>), wholeBody<ZepResponse>);
// One endpoint answers both: all drafts of the user, or the one that is asked for.
const fetchAll = (key: Key) =>
  passThrough(read('ZEP_ENQUIRIES', key), ({ data }: ZepResponse<DraftRow[]>) => data ?? []);
const fetchOne = <Payload>(key: Key) =>
  passThrough(
    read('ZEP_ENQUIRIES', key, (draftId: string) => ({ draft_id: draftId })),
    firstRecordOfData<Draft<Payload>>,
  );

export const saveEnquiryDraft = save<EditEnquiryPayload>('SAVE_ENQUIRY_DRAFT');
export const updateEnquiryDraft = save<EditEnquiryPayload>('UPDATE_ENQUIRY_DRAFT');
export const fetchEnquiryDraftList = fetchAll('GET_ENQUIRY_DRAFT');
export const getDraftEnquiryDetails = fetchOne<CreateEnquiryPayload>('GET_ENQUIRY_DRAFT');
export const deleteEnquiryDraft = remove('DELETE_ENQUIRY_DRAFT');

export const savePrebookingDraft = save<PrebookingPayload>('CREATE_PREBOOKING_DRAFT');
export const updatePrebookingDraft = save<PrebookingPayload>('UPDATE_PREBOOKING_DRAFT');
export const fetchPrebookingDraftList = fetchAll('GET_PREBOOKING_DRAFT');
export const getDraftPrebookingDetails = fetchOne<PrebookingPayload>('GET_PREBOOKING_DRAFT');
export const deletePrebookingDraft = remove('DELETE_PREBOOKING_DRAFT');

export const saveQuotationDraft = save<QuotationPayload>('CREATE_QUOTATION_DRAFT');
export const updateQuotationDraft = save<QuotationPayload>('UPDATE_QUOTATION_DRAFT');
export const fetchQuotationDraftList = fetchAll('GET_QUOTATION_DRAFT');
export const fetchQuotationDraftDetails = fetchOne<QuotationPayload>('GET_QUOTATION_DRAFT');
export const deleteQuotationDraft = remove('DELETE_QUOTATION_DRAFT');
