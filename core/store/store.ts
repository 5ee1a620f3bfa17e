import { combineReducers, configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { appReducer } from './app';
import { authReducer } from './auth';
import { backNavigationReducer } from './backNavigation';
import { dashboardScreenReducer } from './dashboardScreen';
import { dateTimePickerReducer } from './dateTimePicker';
import { localDataReducer } from './localData';
import { modalReducer } from './modal';
import { persistStore } from './persistence';
import { sendBrochureModalReducer } from './sendBrochureModal';
import { slicesRestored } from './slicesRestored';

const slices = combineReducers({
  auth: authReducer,
  app: appReducer,
  backNavigation: backNavigationReducer,
  dateTimePicker: dateTimePickerReducer,
  modal: modalReducer,
  localData: localDataReducer,
  sendBrochureModal: sendBrochureModalReducer,
  dashboardScreen: dashboardScreenReducer,
});

export type RootState = ReturnType<typeof slices>;

const reducer = (state: RootState | undefined, action: UnknownAction): RootState =>
  slices(state && slicesRestored.match(action) ? { ...state, ...action.payload } : state, action);

/**
 * Creates the store of one run of the app, which starts from what earlier runs have stored. Tests create a second store
 * to simulate a restart.
 */
export function createAppStore() {
  const store = configureStore({
    reducer,
    // Both development checks are off. Requests to pickers and alerts contain callbacks, which can't be serialised, and
    // checking the whole catalogue on every action is slow.
    middleware: defaults => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  return { store, persist: persistStore(store) };
}

export const { store, persist } = createAppStore();

export type AppDispatch = typeof store.dispatch;
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();
