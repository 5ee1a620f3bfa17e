import { createSlice } from '@reduxjs/toolkit';
import { type SelectionValue } from '@/core/values/selection';
import { replaceField } from './replaceField';

/** The server sends the mail, or the device's own mail composer. */
export type EmailSendingType = 'NO_REPLY_EMAIL' | 'SYSTEM_APPLICATION';

export type SendBrochureModalState = {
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
  resetSendBrochureModal,
} = slice.actions;
export const sendBrochureModalReducer = slice.reducer;
