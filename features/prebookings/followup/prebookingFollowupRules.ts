import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { type Fault, passes } from '@/widgets/form/passes';
import { type PrebookingFollowupFormState } from './prebookingFollowupState';

/** Tells whether the follow-up reports the delivery. No further contact is planned then. */
export const isClosing = ({ currentStatusValue }: Pick<PrebookingFollowupFormState, 'currentStatusValue'>) =>
  idOf(currentStatusValue) === Config.DELIVERED;

/** Tells whether the user can't choose the status, because in some markets it depends only on the sale. */
export const isStatusLocked = () => isOn('DMS') || isOn('DISABLE_PREBOOKING_FOLLOWUP_STATUS_SELECTION');

/** Tells whether a date has passed. A day without a time counts as passed from its midnight in UTC on. */
export const hasPassed = (date: string | undefined) => !!date && new Date(date).getTime() < Date.now();

const planFaults = (data: PrebookingFollowupFormState): Fault[] => [
  [
    !idOf(data.currentFollowupStageValue),
    'preBookingFollowup.errors.selectCurrentStage',
    'currentFollowupStageValue',
  ],
  [
    !data.nextFollowUpDateAndTime,
    'preBookingFollowup.errors.selectNextFollowUpDateAndTime',
    'nextFollowUpDateAndTime',
  ],
  [
    !idOf(data.nextFollowupModeValue),
    'preBookingFollowup.errors.selectNextFollowupMode',
    'nextFollowupModeValue',
  ],
  [
    !idOf(data.nextFollowupStageValue),
    'preBookingFollowup.errors.selectNextFollowupStage',
    'nextFollowupStageValue',
  ],
];

export const validateEnquiryAddFollowupSubmit = (data: PrebookingFollowupFormState): boolean =>
  passes([
    [!idOf(data.currentStatusValue), 'preBookingFollowup.errors.selectCurrentStatus', 'currentStatusValue'],
    [
      !idOf(data.currentFollowupModeValue),
      'preBookingFollowup.errors.selectCurrentMode',
      'currentFollowupModeValue',
    ],
    ...(isClosing(data) ? [] : planFaults(data)),
  ]);
