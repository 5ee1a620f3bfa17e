import { openOnce } from '@/core/screen/openOnce';
import { openEnquiryDetails } from '@/features/leads/openEnquiryDetails';
import {
  type PrebookingDetailsStore,
  type PrebookingDialog,
} from '@/features/prebookings/details/prebookingDetailsState';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { afterMenu } from '@/widgets/options/afterMenu';
import { type Resource } from '@/widgets/resource/resource';
import { downloadPrebookingDocument } from './downloadPrebookingDocument';
import { type PrebookingOption } from './saleOptionEntries';

type SaleForm = 'edit-prebooking' | 'create-booking' | 'create-invoice' | 'create-delivery';

/**
 * Creates the function that carries out an entry of the sale's menu. It doesn't check whether the entry is allowed,
 * because the menu contains only allowed entries.
 */
export function createSaleOptionDispatch(
  record: Resource<PrebookingRecord>,
  { change }: PrebookingDetailsStore,
) {
  const openSoon = (openDialog: PrebookingDialog) => afterMenu(() => change({ openDialog }));

  const edit = (form: SaleForm, from: string) => (record: PrebookingRecord) =>
    openOnce({
      pathname: `/(protectedStack)/${form}/[id]`,
      params: { id: record._id, from, isEdit: 'true' },
    });

  const actions: Record<PrebookingOption, (record: PrebookingRecord) => void> = {
    ADD_FOLLOWUP_PREBOOKING: ({ _id: id }) =>
      openOnce({ pathname: '/(protectedStack)/add-prebooking-followup/[id]', params: { id } }),
    ENQUIRY_DETAILS: ({ lead_id = '' }) => openEnquiryDetails(lead_id),
    FOLLOWUP_HISTORY: ({ _id, lead_id = '', lead_enquiry_id = '', prebooking_id = '' }) =>
      openOnce({
        pathname: '/(protectedStack)/followup-history',
        params: {
          enquiryId: lead_id,
          from: 'PREBOOKING',
          leadEnquiryId: lead_enquiry_id,
          leadPreBookingId: prebooking_id,
          prebookingId: _id,
        },
      }),
    PREBOOKING_SHARE_BROCHURE: () => openSoon('SEND_BROCHURE'),
    SEND_PERFORMA: () => openSoon('SEND_PROFORMA'),
    UPDATE_PREBOOKING: edit('edit-prebooking', 'UPDATE_PREBOOKING_FROM_PREBOOKING'),
    EDIT_BOOKING: edit('create-booking', 'CREATE_BOOKING_FROM_PREBOOKING'),
    EDIT_INVOICE: edit('create-invoice', 'CREATE_INVOICE'),
    EDIT_DELIVERY: edit('create-delivery', 'CREATE_DELIVERY'),
    DOWNLOAD_INVOICE: record => void downloadPrebookingDocument(record, 'invoice'),
    DOWNLOAD_CONTRACT: record => void downloadPrebookingDocument(record, 'contract'),
  };

  return (module: PrebookingOption) => {
    const { data } = record.getState();
    if (data) actions[module](data);
  };
}
