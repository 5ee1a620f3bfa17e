import { setDashboardData, setTargetConversionData } from '@/core/store/dashboardScreen';
import { store, useAppSelector } from '@/core/store/store';
import { createFigures } from '@/widgets/figures/figures';
import {
  countMembers,
  type CountAction,
  dashboardDataReducer,
  type MonthFigureAction,
  targetConversionDataReducer,
} from './figureReducers';

// The numbers on the home screen. They are kept in the store, so that the app can show them at once when it starts
// again. The store's count of overdue follow-ups also decides whether the app is locked.

export type HomeFigure =
  | CountAction['type']
  | MonthFigureAction['type']
  /** Number of enquiries to follow up on the chosen day. 'FOLLOWUP_DUE' counts all that are due up to today. */
  | 'DUE_ON_DAY';

export const homeFigures = createFigures<HomeFigure>();

export function writeCount(action: CountAction) {
  const { dashboardData } = store.getState().dashboardScreen;
  store.dispatch(setDashboardData(dashboardDataReducer(dashboardData, action)));
}

export function writeMonthFigure(action: MonthFigureAction) {
  const { targetConversionData } = store.getState().dashboardScreen;
  store.dispatch(setTargetConversionData(targetConversionDataReducer(targetConversionData, action)));
}

/** Returns a count of the home screen. It is 0 if the count isn't known. */
export const useCount = (figure: CountAction['type']): number =>
  useAppSelector(state => state.dashboardScreen.dashboardData[countMembers[figure]] ?? 0);
