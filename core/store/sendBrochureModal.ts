import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { noShareChoices, type ShareChoices } from '@/core/people/shareChoices';
import { type SelectionValue } from '@/core/values/selection';
import { replaceField } from './replaceField';

/**
 * The choices in the brochure dialog. They are kept in the store, because the dialog closes while a preview is open.
 */
export type SendBrochureModalState = ShareChoices & {
  /** The enquiry for which the choices were made */
  enquiryId?: string;
  selectedModel: SelectionValue | null;
};

const initialState: SendBrochureModalState = { ...noShareChoices, selectedModel: null };

const replace = replaceField<SendBrochureModalState>();

const slice = createSlice({
  name: 'sendBrochureModal',
  initialState,
  reducers: {
    /**
     * Prepares the brochure dialog for an enquiry. Choices that were made for another enquiry are reset, otherwise the
     * brochure would be sent to the wrong customer.
     */
    openSendBrochureModal: (state, { payload: enquiryId }: PayloadAction<string>) => ({
      ...(state.enquiryId && state.enquiryId !== enquiryId ? initialState : state),
      enquiryId,
    }),
    changeSendBrochureModal: (state, { payload }: PayloadAction<Partial<SendBrochureModalState>>) => ({
      ...state,
      ...payload,
    }),
    setSelectedModel: replace('selectedModel'),
    setEmail: replace('email'),
    setPhoneNumber: replace('phoneNumber'),
    setIsShareViaEmailSelected: replace('isShareViaEmailSelected'),
    setIsShareViaPhoneSelected: replace('isShareViaPhoneSelected'),
    setEmailSendingType: replace('emailSendingType'),
    resetSendBrochureModal: () => initialState,
  },
});

export const { openSendBrochureModal, changeSendBrochureModal, resetSendBrochureModal } = slice.actions;
/** @public */
export const {
  setSelectedModel,
  setEmail,
  setPhoneNumber,
  setIsShareViaEmailSelected,
  setIsShareViaPhoneSelected,
  setEmailSendingType,
} = slice.actions;
export const sendBrochureModalReducer = slice.reducer;
