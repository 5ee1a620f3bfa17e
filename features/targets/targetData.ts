import { fieldReducer } from '@/core/screen/fieldReducer';
import { createSection } from '@/core/screen/screenStore';
import { generateTargetDataInitialData, type TargetData } from './measures';

const targetDataReducer = fieldReducer<TargetData>()({
  CLEAR_DATA(next) {
    Object.assign(next, generateTargetDataInitialData());
  },
});

/** A target that is being entered: each field watches its own measure. */
export const createTargetData = (entered = generateTargetDataInitialData()) =>
  createSection(targetDataReducer, entered);
