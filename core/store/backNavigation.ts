import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

type AlertTexts = { title: string; message: string; cancelText: string; confirmText: string };

/** Callbacks of the alert that appears when a form is left. A form sets them just before it opens the alert. */
export const BackNavigationCallbacks: { onConfirmClick?: () => void; onCancelClick?: () => void } = {};

const noTexts: AlertTexts = { title: '', message: '', cancelText: '', confirmText: '' };

const slice = createSlice({
  name: 'backNavigation',
  initialState: {
    isVisible: false,
    /** True if the current form can be left without confirmation. */
    canGoBack: true,
    ...noTexts,
  },
  reducers: {
    setCanGoBack(state, action: PayloadAction<boolean>) {
      state.canGoBack = action.payload;
    },
    openBackRestrictAlertModal(state, { payload }: PayloadAction<Partial<AlertTexts>>) {
      state.isVisible = true;
      state.title = payload.title ?? state.title;
      state.message = payload.message ?? state.message;
      state.cancelText = payload.cancelText ?? state.cancelText;
      state.confirmText = payload.confirmText ?? state.confirmText;
    },
    closeBackRestrictAlertModal: state => ({ ...state, ...noTexts, isVisible: false }),
  },
});

export const { setCanGoBack, openBackRestrictAlertModal, closeBackRestrictAlertModal } = slice.actions;
export const backNavigationReducer = slice.reducer;
