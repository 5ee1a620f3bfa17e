import { toast } from '@/core/screen/toast';
import { changeEnquiry } from '@/features/leads/changeEnquiry';
import { postReassignEnquiry } from '@/services/zep/allocation';
import { passes } from '@/widgets/form/passes';
import { getMemberList } from './getMemberList';
import { type ChosenMember, NewOwnerDialog } from './NewOwnerDialog';

type ReAssignEnquiryModalProps = {
  isVisible: boolean;
  onClose: () => void;
  enquiryId: string;
  /** The enquiry's outlet. For several enquiries it is missing, and the current outlet is used */
  outletId?: string;
  /** Replaces the default action, which gives the enquiry to the chosen person */
  onCustomSubmit?: (member: ChosenMember) => Promise<unknown>;
};

/** The dialog in which the user chooses who gets an enquiry. */
export const ReAssignEnquiryModal = ({ isVisible, ...dialog }: ReAssignEnquiryModalProps) =>
  isVisible && <MemberPicker {...dialog} />;

function MemberPicker({
  onClose,
  enquiryId,
  outletId,
  onCustomSubmit,
}: Omit<ReAssignEnquiryModalProps, 'isVisible'>) {
  async function giveEnquiry(member: ChosenMember) {
    const owner = member?.selectedList[0];
    if (!passes([[!owner, 'enquiryDetailsthreeDotButton.errors.selectAssignTo']]) || !owner) return;
    const { _id: owner_id, value: owner_name } = owner;
    const result = await changeEnquiry(enquiryId, {
      rule: 'REASSIGN_ENQUIRY',
      write: () => postReassignEnquiry({ id: enquiryId, owner_id, owner_name }),
    });
    if (result.error) return toast.error(result.message);
    toast.success(result.message);
    onClose();
  }

  return (
    <NewOwnerDialog
      fetchMembers={() => getMemberList(outletId)}
      onClose={onClose}
      onSubmit={onCustomSubmit ?? giveEnquiry}
    />
  );
}
