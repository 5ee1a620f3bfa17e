import { type ScreenStore } from '@/core/screen/screenStore';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';

export type PrebookingDialog = 'CONFIRM' | 'CANCEL' | 'SEND_BROCHURE' | 'SEND_PROFORMA';

export type PrebookingDetailsState = {
  /** Both as they were last loaded. What can be done with them follows from them. */
  prebookingDetails?: PrebookingRecord;
  enquiryDetails?: EnquiryRecord;
  /** The first load has ended: without a record there is none to show. */
  hasAnswer: boolean;
  /** Why the last load brought nothing new */
  failure?: string;
  openDialog?: PrebookingDialog;
};

export type PrebookingDetailsStore = ScreenStore<PrebookingDetailsState, Partial<PrebookingDetailsState>>;

export const initialPrebookingDetails: PrebookingDetailsState = { hasAnswer: false };
