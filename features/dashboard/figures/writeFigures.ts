import { trackAnswers } from '@/core/screen/lateAnswers';
import { setDashboardData, setTargetConversionData } from '@/core/store/dashboardScreen';
import { store } from '@/core/store/store';
import {
  type CountAction,
  dashboardDataReducer,
  type MonthFigureAction,
  targetConversionDataReducer,
} from './figureReducers';

// The figures live in the store: the next start shows them at once, and the lock on overdue follow-ups reads them.

const track = trackAnswers();

/** Writes an answer, unless it comes too late or there is none: then the figure stays as it was. */
export async function writeAnswer<Value>(
  figure: string,
  answer: Promise<Value | undefined>,
  write: (value: Value) => void,
) {
  const isWanted = track(figure);
  const value = await answer;
  if (value !== undefined && isWanted()) write(value);
}

export function writeCount(action: CountAction) {
  const { dashboardData } = store.getState().dashboardScreen;
  store.dispatch(setDashboardData(dashboardDataReducer(dashboardData, action)));
}

export function writeMonthFigure(action: MonthFigureAction) {
  const { targetConversionData } = store.getState().dashboardScreen;
  store.dispatch(setTargetConversionData(targetConversionDataReducer(targetConversionData, action)));
}

export const loadCount = (type: CountAction['type'], answer: Promise<number | undefined>) =>
  writeAnswer(type, answer, value => writeCount({ type, value }));
