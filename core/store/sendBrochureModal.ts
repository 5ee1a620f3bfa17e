import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type SelectionValue } from '@/core/values/selection';
import { replaceField } from './replaceField';

/** The server sends the mail, or the device's own mail composer. */
export type EmailSendingType = 'NO_REPLY_EMAIL' | 'SYSTEM_APPLICATION';

export type SendBrochureModalState = {
  /** The enquiry that the choices are about. */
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

const replace = replaceField<SendBrochureModalState>();

const slice = createSlice({
  name: 'sendBrochureModal',
  initialState,
  reducers: {
    setSelectedModel: replace('selectedModel'),
    setEmail: replace('email'),
    setPhoneNumber: replace('phoneNumber'),
    setIsShareViaEmailSelected: replace('isShareViaEmailSelected'),
    setIsShareViaPhoneSelected: replace('isShareViaPhoneSelected'),
    setEmailSendingType: replace('emailSendingType'),
    /** What was chosen for another customer goes: their brochure would be sent to that address. */
    openBrochureFor: (state, { payload: enquiryId }: PayloadAction<string>) => ({
      ...(state.enquiryId && state.enquiryId !== enquiryId ? initialState : state),
      enquiryId,
    }),
    resetSendBrochureModal: () => initialState,
  },
});

export const {
  setSelectedModel,
  setEmail,
  setPhoneNumber,
  setIsShareViaEmailSelected,
  setIsShareViaPhoneSelected,
  setEmailSendingType,
  openBrochureFor,
  resetSendBrochureModal,
} = slice.actions;
export const sendBrochureModalReducer = slice.reducer;
