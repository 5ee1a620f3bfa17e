import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { SendQuotation } from '@/features/quotation/SendQuotation';

/**
 * Shows the quotation form in place of the follow-up step. The follow-up step keeps the quotation until the enquiry is
 * created.
 */
export function Quotation() {
  const wizard = useCreateEnquiry();
  const { vehicleInformation, personalInformation, followupInformation, onFollowupInformationChange } =
    wizard;
  const close = () => onFollowupInformationChange('SHOW_QUOTATION', false);
  return (
    <SendQuotation
      onCancel={close}
      onSubmit={quotation => {
        onFollowupInformationChange('QUOTATION_DETAILS', quotation);
        close();
      }}
      personalInformation={personalInformation.read()}
      savedQuotationData={followupInformation.read().quotationDetails}
      screenType="CREATE_ENQUIRY"
      vehicleInformation={vehicleInformation.read()}
    />
  );
}
