import { createSlice } from '@reduxjs/toolkit';

const slice = createSlice({
  name: 'modal',
  initialState: {
    isSessionExpiredModalVisible: false,
    /**
     * True once the session-expired dialog has been opened. The dialog can open again only after the next sign-in or
     * token renewal.
     */
    sessionExpiredFlag: false,
    isLogoutModalVisible: false,
    /** True while a dialog is open over the current page. The dialog then shows the toasts. */
    otherModalVisible: false,
    isVisible: false,
    modalType: '',
    closeOnBackgroundClick: false,
    isForceUpdateModalVisible: false,
  },
  reducers: {
    openSessionExpiredModal(state) {
      if (state.isSessionExpiredModalVisible || state.sessionExpiredFlag) return;
      state.isSessionExpiredModalVisible = true;
      state.sessionExpiredFlag = true;
    },
    closeSessionExpiredModal(state) {
      state.isSessionExpiredModalVisible = false;
    },
    resetSessionExpiredFlag(state) {
      state.sessionExpiredFlag = false;
    },
    openLogoutModal(state) {
      state.isLogoutModalVisible = true;
    },
    closeLogoutModal(state) {
      state.isLogoutModalVisible = false;
    },
    openOtherModal(state) {
      state.otherModalVisible = true;
    },
    clsoeOtherModal(state) {
      state.otherModalVisible = false;
    },
    closeModal(state) {
      state.isVisible = false;
    },
    closeForceUpdateModal(state) {
      state.isForceUpdateModalVisible = false;
    },
  },
});

export const {
  openSessionExpiredModal,
  closeSessionExpiredModal,
  resetSessionExpiredFlag,
  openLogoutModal,
  closeLogoutModal,
  openOtherModal,
  clsoeOtherModal,
} = slice.actions;
/** @public */
export const { closeModal, closeForceUpdateModal } = slice.actions;
export const modalReducer = slice.reducer;
