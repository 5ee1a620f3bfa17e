import { trackAnswers } from '@/core/screen/lateAnswers';
import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { whileBusy } from '@/core/screen/whileBusy';
import { Config } from '@/core/settings/config';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { fetchEnquiryDetails } from '@/services/zep/leads';
import { fetchPrebookingDetails } from '@/services/zep/prebookings';
import { submission } from '@/widgets/form/submission';
import { statusChange } from './decisions/changeStatus';
import { createOptionDispatch } from './options/optionDispatch';
import { type SaleStep } from './PostPrebookingOptions';
import {
  initialPrebookingDetails,
  type PrebookingDetailsStore,
  type PrebookingDialog,
} from './prebookingDetailsState';

export type PrebookingDetailsScreen = ReturnType<typeof createPrebookingDetails>;

/** One pre-booking or booking: what the screen holds and does. It never changes itself; each part watches its own. */
export function createPrebookingDetails(id: string) {
  const state: PrebookingDetailsStore = createScreenStore(takeOver, initialPrebookingDetails);
  const { change } = state;
  const track = trackAnswers();

  /** Answers the record once it is on the screen. */
  async function loadRecord(isNewest: () => boolean): Promise<PrebookingRecord | undefined> {
    const result = await fetchPrebookingDetails(id);
    if (!isNewest()) return undefined;
    if (result.error) {
      toast.error(result.message);
      change({ hasAnswer: true, failure: result.message });
      return undefined;
    }
    if (result.data) change({ prebookingDetails: result.data });
    change({ hasAnswer: true, failure: undefined });
    return result.data;
  }

  /** What can't be had stays as it was. */
  async function loadEnquiry(leadId: string, isNewest: () => boolean) {
    const result = await fetchEnquiryDetails(leadId);
    if (!isNewest()) return;
    if (result.error) toast.error(result.message);
    else if (result.data?.data) change({ enquiryDetails: result.data.data });
  }

  /** Ends with the record; its enquiry follows. A newer load takes the place of one under way. */
  async function fetchInitialData() {
    const isNewest = track('record');
    const record = await whileBusy(() => loadRecord(isNewest));
    if (record?.lead_id) void loadEnquiry(record.lead_id, isNewest);
  }

  return {
    state,
    fetchInitialData,
    onOptionDialogMenuClick: createOptionDispatch(state),
    open: (openDialog: PrebookingDialog) => change({ openDialog }),
    closeDialog: () => change({ openDialog: undefined }),

    /** Takes the last step of the sale back, at once. Until the record is there again its buttons show the old step. */
    handleOnCancelClick: submission(async (step: SaleStep) => {
      const { prebookingDetails } = state.read();
      if (!prebookingDetails) return;
      const result = await statusChange(prebookingDetails)({
        is_cancelled: 'Y',
        id: prebookingDetails._id,
        prebooking_status: statusBefore[step],
      });
      toast[result.error ? 'error' : 'success'](result.message ?? 'Success');
      await fetchInitialData();
    }),
  };
}

/** A cancelled booking is a cancelled pre-booking, not a confirmed one. */
const statusBefore: Record<SaleStep, string> = {
  BOOKING: Config.PREBOOKING_CANCELLED_ID,
  INVOICE: Config.BOOKED_ID,
  DELIVERY: Config.INVOICE_ID,
};
