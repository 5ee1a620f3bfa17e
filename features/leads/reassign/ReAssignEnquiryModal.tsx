import { toast } from '@/core/screen/toast';
import { postReassignEnquiry } from '@/services/zep/allocation';
import { passes } from '@/widgets/form/passes';
import { getMemberList } from './getMemberList';
import { type ChosenMember, NewOwnerDialog } from './NewOwnerDialog';

type ReAssignEnquiryModalProps = {
  isVisible: boolean;
  onClose: () => void;
  enquiryId: string;
  /** The enquiry's; the current one where there are several enquiries */
  outletId?: string;
  /** Takes the place of giving the one enquiry to whoever was chosen. */
  onCustomSubmit?: (member: ChosenMember) => Promise<unknown>;
};

/** Asks who gets an enquiry, and gives it to them. */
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
    const result = await postReassignEnquiry({
      id: enquiryId,
      owner_id: owner._id,
      owner_name: owner.value,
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
