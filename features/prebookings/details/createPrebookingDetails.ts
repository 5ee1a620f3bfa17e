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

/** One pre-booking or booking: what the screen holds and does. It never changes itself; each part watches its own. */
export function createPrebookingDetails(id: string) {
  const state: PrebookingDetailsStore = createScreenStore(mergeState, initialPrebookingDetails);
  const { change } = state;
  /** What can't be had stays as it was. */
  const enquiry = createResource(fetchEnquiryDetails, { isUnseen: true });
  /** The record; its enquiry follows. */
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
     * Takes the last step of the sale back, at once. The page reads the record again; until it is there, the buttons show
     * the old step.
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

/** A cancelled booking is a cancelled pre-booking, not a confirmed one. */
const statusBefore: Record<SaleStep, string> = {
  BOOKING: Config.PREBOOKING_CANCELLED_ID,
  INVOICE: Config.BOOKED_ID,
  DELIVERY: Config.INVOICE_ID,
};
