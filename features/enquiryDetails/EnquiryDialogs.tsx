import { usePart } from '@/core/screen/screenStore';
import { ReAssignEnquiryModal } from '@/features/leads/reassign/ReAssignEnquiryModal';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { AllConfigurations } from './configurations/ConfigurationDetails';
import { type EnquiryDetailsScreen } from './createEnquiryDetails';

type EnquiryDialogsProps = { enquiryDetails: EnquiryRecord; details: EnquiryDetailsScreen };

/** The dialog that is open over the enquiry. Each starts afresh. */
export function EnquiryDialogs({ enquiryDetails, details }: EnquiryDialogsProps) {
  const openDialog = usePart(details.state, state => state.openDialog);
  switch (openDialog) {
    case 'REASSIGN':
      return (
        <ReAssignEnquiryModal
          enquiryId={enquiryDetails._id}
          isVisible
          onClose={() => {
            details.closeDialog();
            void details.fetchInitialData();
          }}
        />
      );
    case 'CONFIGURATIONS':
      return <AllConfigurations details={details} enquiryDetails={enquiryDetails} />;
    default:
      return null;
  }
}
