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
 * changes, so each section must subscribe to the part of the state that it shows.
 */
export function createPrebookingDetails(id: string) {
  const state: PrebookingDetailsStore = createScreenStore(mergeState, initialPrebookingDetails);
  const { change } = state;
  /** The enquiry from which the sale came. If it can't be loaded again, the previous data is kept. */
  const enquiry = createResource(fetchEnquiryDetails, { failsInToast: true });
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
     * Cancels the latest step of the sale (booking, invoice or delivery) without asking for confirmation. Then reloads
     * the record, because until then the buttons still show the cancelled step.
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
 * The status that a sale gets when one of its steps is cancelled. Cancelling the booking cancels the whole sale: it
 * doesn't become a confirmed pre-booking again.
 */
const statusBefore: Record<SaleStep, string> = {
  BOOKING: Config.PREBOOKING_CANCELLED_ID,
  INVOICE: Config.BOOKED_ID,
  DELIVERY: Config.INVOICE_ID,
};
