import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { noShareChoices, type ShareChoices } from '@/core/people/shareChoices';
import { type SelectionValue } from '@/core/values/selection';

/** What is chosen in the brochure dialog. It outlives the dialog, which makes room for previews. */
export type SendBrochureModalState = ShareChoices & {
  /** The enquiry that the choices are about */
  enquiryId?: string;
  selectedModel: SelectionValue | null;
};

const initialState: SendBrochureModalState = { ...noShareChoices, selectedModel: null };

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
