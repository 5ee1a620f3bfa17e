import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type SelectionValue } from '@/core/values/selection';

/** The server sends the mail, or the device's own mail composer. */
export type EmailSendingType = 'NO_REPLY_EMAIL' | 'SYSTEM_APPLICATION';

/** What is chosen in the brochure dialog. It outlives the dialog, which makes room for previews. */
export type SendBrochureModalState = {
  /** The enquiry that the choices are about */
  enquiryId?: string;
  selectedModel: SelectionValue | null;
  email: string;
  phoneNumber: string;
  isShareViaEmailSelected: boolean;
  isShareViaPhoneSelected: boolean;
  emailSendingType: EmailSendingType;
};

const initialState: SendBrochureModalState = {
  selectedModel: null,
  email: '',
  phoneNumber: '',
  isShareViaEmailSelected: false,
  isShareViaPhoneSelected: false,
  emailSendingType: 'NO_REPLY_EMAIL',
};

const slice = createSlice({
  name: 'sendBrochureModal',
  initialState,
  reducers: {
    /** What was chosen for another customer goes: their brochure would be sent to that address. */
    openSendBrochureModal: (state, { payload: enquiryId }: PayloadAction<string>) => ({
      ...(state.enquiryId && state.enquiryId !== enquiryId ? initialState : state),
      enquiryId,
    }),
    changeSendBrochureModal: (state, { payload }: PayloadAction<Partial<SendBrochureModalState>>) => ({
      ...state,
      ...payload,
    }),
    resetSendBrochureModal: () => initialState,
  },
});

export const { openSendBrochureModal, changeSendBrochureModal, resetSendBrochureModal } = slice.actions;
export const sendBrochureModalReducer = slice.reducer;
