import { type ChosenMember, NewOwnerDialog } from '@/features/leads/reassign/NewOwnerDialog';
import { FetchType } from '@/services/fetchType';
import { fetchMembersBasedOnRole } from '@/services/masters/people';

type ReassignPotentialLeadModalProps = {
  onClose: () => void;
  onSubmit: (member: ChosenMember) => Promise<unknown>;
};

const fetchMembers = () => fetchMembersBasedOnRole({ concatenateDealerCode: true })(FetchType.OFFLINE);

/** The dialog in which the user assigns a potential lead to somebody. */
export const ReassignPotentialLeadModal = (dialog: ReassignPotentialLeadModalProps) => (
  <NewOwnerDialog {...dialog} fetchMembers={fetchMembers} testID="reassign-potential-lead" />
);
