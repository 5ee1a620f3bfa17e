import { fieldReducer } from '@/core/screen/fieldReducer';
import { createScreenStore } from '@/core/screen/screenStore';
import { generateTargetDataInitialData, type TargetData } from './measures';

const targetDataReducer = fieldReducer<TargetData>()({
  PRE_FILL_DATA(next, value: TargetData) {
    Object.assign(next, value);
  },
  CLEAR_DATA(next) {
    Object.assign(next, generateTargetDataInitialData());
  },
});

/** A target that is being entered: each field watches its own measure. */
export const createTargetData = (entered = generateTargetDataInitialData()) =>
  createScreenStore(targetDataReducer, entered);
