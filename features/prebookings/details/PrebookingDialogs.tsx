import { usePart } from '@/core/screen/screenStore';
import { SendBrochureModal } from '@/features/enquiryDetails/brochure/SendBrochureModal';
import { SendProformaModal } from '@/features/prebookings/proforma/SendProformaModal';
import { type PrebookingDetailsScreen } from './createPrebookingDetails';
import { CancelBooking } from './decisions/CancelBooking';
import { ConfirmBooking } from './decisions/ConfirmBooking';
import { type SaleRecords } from './options/saleOptionRules';

type PrebookingDialogsProps = SaleRecords & { details: PrebookingDetailsScreen };

/** Renders the dialog that is open, if there is one. Every dialog starts with fresh state. */
export function PrebookingDialogs({ prebookingDetails, enquiryDetails, details }: PrebookingDialogsProps) {
  const openDialog = usePart(details.state, state => state.openDialog);
  const { closeDialog: onClose } = details;
  const decision = { prebookingDetails, onClose };
  switch (openDialog) {
    case 'CONFIRM':
      return <ConfirmBooking {...decision} />;
    case 'CANCEL':
      return <CancelBooking {...decision} />;
    case 'SEND_BROCHURE':
      return (
        <SendBrochureModal
          enquiryEmail={prebookingDetails.email}
          enquiryId={prebookingDetails.lead_id ?? ''}
          enquiryPhoneNumber={prebookingDetails.phone}
          onClose={onClose}
          onPreviewClick={onClose}
        />
      );
    case 'SEND_PROFORMA':
      return (
        <SendProformaModal
          email={prebookingDetails.email || enquiryDetails?.data.Email}
          enquiryId={prebookingDetails._id}
          onClose={onClose}
        />
      );
    default:
      return null;
  }
}
