import { useEffect, useState } from 'react';
import { type Employee } from '@/core/store/localData';
import { type ChosenMember, NewOwnerDialog } from '@/features/leads/reassign/NewOwnerDialog';
import { FetchType } from '@/services/fetchType';
import { fetchMembersBasedOnRole } from '@/services/masters/people';

type ReassignPotentialLeadModalProps = {
  onClose: () => void;
  onSubmit: (member: ChosenMember) => Promise<unknown>;
};

/** Asks who gets a potential lead. */
export function ReassignPotentialLeadModal(dialog: ReassignPotentialLeadModalProps) {
  const [members, setMembers] = useState<Employee[]>([]);
  useEffect(() => {
    void fetchMembersBasedOnRole({ concatenateDealerCode: true })(FetchType.OFFLINE).then(result =>
      setMembers((!result.error && result.data) || []),
    );
  }, []);
  return <NewOwnerDialog {...dialog} members={members} testID="reassign-potential-lead" />;
}
