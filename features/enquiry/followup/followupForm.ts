import { type ActionOf, typeAndValue } from '@/core/screen/fieldReducer';
import { type EnquirySections } from '@/features/enquiry/wizard/sections';
import { type followupInformationReducer } from './followupState';

type FollowupAction = ActionOf<typeof followupInformationReducer>;

/** What the fields of the follow-up step do. */
export const createFollowupForm = ({ followupInformation }: EnquirySections) => ({
  onFollowupInformationChange: typeAndValue((action: FollowupAction) => followupInformation.change(action)),
  async fetchFollowupInformationDatasFromApi() {},
});
