import { fieldReducer } from '@/core/screen/fieldReducer';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';

/** When the vehicle comes, and what is planned until then. A list is undefined while it is on its way. */
export type FollowupInformationType = {
  /** "YYYY-MM-DD". The booking's payment step shows the same date. */
  tentativeDeliveryDate: string | null;
  statusList?: OptionItem[];
  statusValue: SelectionValue | null;
  nextFollowUpModeList?: OptionItem[];
  nextFollowUpModeValue: SelectionValue | null;
  nextFollowUpStageList?: OptionItem[];
  nextFollowUpStageValue: SelectionValue | null;
  /** A moment that was picked, or a record's own text, which goes back as it is. */
  nextFollowUpDateTime: Date | string | null;
  comment: string;
};

export const initialFollowupInformation: FollowupInformationType = {
  tentativeDeliveryDate: null,
  statusValue: null,
  nextFollowUpModeValue: null,
  nextFollowUpStageValue: null,
  nextFollowUpDateTime: null,
  comment: '',
};

export const followupInformationReducer = fieldReducer<FollowupInformationType>()({
  PREDEFINE_DATA(next, value: Partial<FollowupInformationType>) {
    Object.assign(next, value);
  },
});
