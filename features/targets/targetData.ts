import { fieldReducer } from '@/core/screen/fieldReducer';
import { createSection } from '@/core/screen/screenStore';
import { generateTargetDataInitialData, type TargetData } from './measures';

const targetDataReducer = fieldReducer<TargetData>()({
  CLEAR_DATA(next) {
    Object.assign(next, generateTargetDataInitialData());
  },
});

/** Creates the state of a target that is being entered. Each field subscribes to its own measure. */
export const createTargetData = (entered = generateTargetDataInitialData()) =>
  createSection(targetDataReducer, entered);
