import { type ScreenStore } from '@/core/screen/screenStore';

export type PrebookingDialog = 'CONFIRM' | 'CANCEL' | 'SEND_BROCHURE' | 'SEND_PROFORMA';

export type PrebookingDetailsState = {
  openDialog?: PrebookingDialog;
};

export type PrebookingDetailsStore = ScreenStore<PrebookingDetailsState, Partial<PrebookingDetailsState>>;

export const initialPrebookingDetails: PrebookingDetailsState = {};
