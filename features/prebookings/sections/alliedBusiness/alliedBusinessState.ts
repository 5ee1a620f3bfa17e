import { fieldReducer } from '@/core/screen/fieldReducer';

/** What is sold with the vehicle. */
export type AlliedBusinessDetailsType = { isLoading: boolean };

export const initialAlliedBusinessDetails: AlliedBusinessDetailsType = { isLoading: false };

export const alliedBusinessReducer = fieldReducer<AlliedBusinessDetailsType>()({
  PREDEFINE_DATA(next, value: Partial<AlliedBusinessDetailsType>) {
    Object.assign(next, value);
  },
});
