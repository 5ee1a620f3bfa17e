import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { noShareChoices, type ShareChoices } from '@/core/people/shareChoices';
import { type SelectionValue } from '@/core/values/selection';
import { replaceField } from './replaceField';

/** What is chosen in the brochure dialog. It outlives the dialog, which makes room for previews. */
export type SendBrochureModalState = ShareChoices & {
  /** The enquiry that the choices are about */
  enquiryId?: string;
  selectedModel: SelectionValue | null;
};

const initialState: SendBrochureModalState = { ...noShareChoices, selectedModel: null };

const replace = replaceField<SendBrochureModalState>();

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
