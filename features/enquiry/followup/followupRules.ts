import { passes } from '@/widgets/form/passes';
import { type FollowupInformationType } from './followupState';

/** Whether the step may be left. */
export const validateFollowupInformation: (followup: FollowupInformationType) => boolean = () => passes([]);
