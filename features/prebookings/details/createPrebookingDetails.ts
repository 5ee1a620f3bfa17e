import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { fetchEnquiryDetails } from '@/services/zep/leads';
import { fetchPrebookingDetails } from '@/services/zep/prebookings';
import { submission } from '@/widgets/form/submission';
import { createResource } from '@/widgets/resource/resource';
import { statusChange } from './decisions/changeStatus';
import { createSaleOptionDispatch } from './options/saleOptionDispatch';
import { type SaleStep } from './PostPrebookingOptions';
import {
  initialPrebookingDetails,
  type PrebookingDetailsStore,
  type PrebookingDialog,
} from './prebookingDetailsState';

export type PrebookingDetailsScreen = ReturnType<typeof createPrebookingDetails>;

/**
 * Creates the state and the actions of the screen that shows a pre-booking or a booking. The returned object never
 * changes: each section subscribes to its part of the state.
 */
export function createPrebookingDetails(id: string) {
  const state: PrebookingDetailsStore = createScreenStore(mergeState, initialPrebookingDetails);
  const { change } = state;
  /** The enquiry of the sale. If it can't be loaded, it keeps its previous value. */
  const enquiry = createResource(fetchEnquiryDetails, { isUnseen: true });
  /** The pre-booking or booking. When it has loaded, its enquiry is loaded, too. */
  const record = createResource(() => fetchPrebookingDetails(id), {
    take: ({ lead_id }) => lead_id && void enquiry.load(lead_id),
  });

  return {
    state,
    record,
    enquiry,
    onOptionDialogMenuClick: createSaleOptionDispatch(record, state),
    open: (openDialog: PrebookingDialog) => change({ openDialog }),
    closeDialog: () => change({ openDialog: undefined }),

    /**
     * Cancels the latest step of the sale (booking, invoice or delivery) without a confirmation dialog. The record is
     * then reloaded. Until the response has arrived, the buttons still show the old step.
     */
    handleOnCancelClick: submission(async (step: SaleStep) => {
      const { data: prebookingDetails } = record.read();
      if (!prebookingDetails) return;
      const changeStatus = statusChange(prebookingDetails);
      const result = await changeStatus(statusBefore[step], () => ({ is_cancelled: 'Y' }));
      toast[result.error ? 'error' : 'success'](result.message ?? 'Success');
      await record.requireData();
    }),
  };
}

/**
 * The status that a sale gets when one of its steps is cancelled. Cancelling a booking also cancels its pre-booking,
 * which doesn't become a confirmed pre-booking again.
 */
const statusBefore: Record<SaleStep, string> = {
  BOOKING: Config.PREBOOKING_CANCELLED_ID,
  INVOICE: Config.BOOKED_ID,
  DELIVERY: Config.INVOICE_ID,
};
