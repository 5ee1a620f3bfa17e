import { type ActionOf, typeAndValue } from '@/core/screen/fieldReducer';
import { type EnquirySections } from '@/features/enquiry/wizard/sections';
import { type personalInformationReducer } from './personalState';

type PersonalAction = ActionOf<typeof personalInformationReducer>;

/** What the fields of the personal step do. */
export const createPersonalForm = ({ personalInformation }: EnquirySections) => ({
  onPersonalInformationChange: typeAndValue((action: PersonalAction) => personalInformation.change(action)),
  async fetchPersonalInformationDatasFromApi() {},
});
