import { type EndpointKey } from '@/core/http/endpoints';
import { type ZepResponse } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import { bodyData, firstOfData, passThrough, wholeBody } from '@/services/shapes/zepShapes';

/** A form as it was left, in the fields of the request that it would have sent. */
export type DraftRecord = {
  _id: string;
  lead_id?: string;
  [field: string]: unknown;
};

type Key = EndpointKey<'ZEP_ENQUIRIES'>;

const save = (key: Key) => passThrough(write('ZEP_ENQUIRIES', key, given<object>), wholeBody<ZepResponse>);
const remove = (key: Key) =>
  passThrough(write('ZEP_ENQUIRIES', key, given<{ draft_id: string }>), wholeBody<ZepResponse>);
// One endpoint answers both: all drafts of the user, or the one that is asked for.
const fetchAll = (key: Key) => passThrough(read('ZEP_ENQUIRIES', key), bodyData<DraftRecord[]>);
const fetchOne = (key: Key) =>
  passThrough(
    read('ZEP_ENQUIRIES', key, (draftId: string) => ({ draft_id: draftId })),
    firstOfData<DraftRecord>,
  );

export const saveEnquiryDraft = save('SAVE_ENQUIRY_DRAFT');
export const updateEnquiryDraft = save('UPDATE_ENQUIRY_DRAFT');
export const fetchEnquiryDraftList = fetchAll('GET_ENQUIRY_DRAFT');
export const getDraftEnquiryDetails = fetchOne('GET_ENQUIRY_DRAFT');
export const deleteEnquiryDraft = remove('DELETE_ENQUIRY_DRAFT');

export const savePrebookingDraft = save('CREATE_PREBOOKING_DRAFT');
export const updatePrebookingDraft = save('UPDATE_PREBOOKING_DRAFT');
export const fetchPrebookingDraftList = fetchAll('GET_PREBOOKING_DRAFT');
export const getDraftPrebookingDetails = fetchOne('GET_PREBOOKING_DRAFT');
export const deletePrebookingDraft = remove('DELETE_PREBOOKING_DRAFT');

export const saveQuotationDraft = save('CREATE_QUOTATION_DRAFT');
export const updateQuotationDraft = save('UPDATE_QUOTATION_DRAFT');
export const fetchQuotationDraftList = fetchAll('GET_QUOTATION_DRAFT');
export const fetchQuotationDraftDetails = fetchOne('GET_QUOTATION_DRAFT');
export const deleteQuotationDraft = remove('DELETE_QUOTATION_DRAFT');
