import { router } from 'expo-router';
import { goBack } from '@/core/screen/goBack';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { type Leave } from '@/widgets/form/useFreshForm';
import { TitledDialog } from '@/widgets/modals/TitledDialog';
import { Text } from '@/widgets/theme/Text';
import { type ExistingRecord } from './potentialLeadState';

type OpenPotentialEnquiryAlreadyExistsModalProps = {
  existing: ExistingRecord;
  closePopup: () => void;
  leave: Leave;
};

/**
 * The dialog that tells the user that the customer is already known. Only its buttons close it, because the user has to
 * decide.
 */
export function OpenPotentialEnquiryAlreadyExistsModal({
  existing,
  closePopup,
  leave,
}: OpenPotentialEnquiryAlreadyExistsModalProps) {
  const { duplicateRegularEnqID: id } = existing;
  const mayContinue = isOn('RESTRICT_DUPLICATE_ENQUIRY_CREATION');

  function cancel() {
    closePopup();
    leave(() =>
      id ? router.replace({ pathname: '/(protectedStack)/enquiry-details/[id]', params: { id } }) : goBack(),
    );
  }

  return (
    <TitledDialog
      back={
        mayContinue
          ? { label: t('common.actions.cancel'), onPress: cancel, testID: 'known-customer-cancel-button' }
          : undefined
      }
      onward={{
        label: t(mayContinue ? 'common.actions.continue' : 'common.topheaders.enquiryDetails'),
        onPress: closePopup,
        testID: 'known-customer-continue-button',
      }}
      testID="known-customer-modal"
      title={t('createEnquiry.duplicateEnquiry.headings.enquiryAlreadyExist')}
    >
      <Text>
        {existing.isDuplicateWithEnquiry === 'YES'
          ? t('createEnquiry.duplicateEnquiry.placeholders.enquiryOrPotentialAndEnquiryLeadAlreadyExist', {
              executiveName: existing.duplicateRegularEnquiryOwnerName,
            })
          : t('createEnquiry.duplicateEnquiry.placeholders.potentialLeadAlreadyExist', {
              leadId: existing.duplicateRegularEnquiryID,
              executiveName: existing.duplicateRegularEnquiryOwnerName,
            })}
      </Text>
    </TitledDialog>
  );
}
