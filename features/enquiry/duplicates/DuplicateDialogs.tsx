import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { t } from '@/i18n/i18n';
import { TitledDialog } from '@/widgets/modals/TitledDialog';
import { Text } from '@/widgets/theme/Text';

// Tapping outside these dialogs doesn't close them, because the user has to decide.

/**
 * Shown if the customer already has an open enquiry. The market's settings decide whether the user may create a second
 * one.
 */
export function OpenEnquiryAlreadyExistsModal() {
  const { modalStateInformation, cancelNewEnquiry, openExistingEnquiry } = useCreateEnquiry();
  const existing = usePart(modalStateInformation, state => state.duplicateEnquiryDetails);
  const mayContinue = isOn('RESTRICT_DUPLICATE_ENQUIRY_CREATION');
  const openEnquiry = {
    label: t('common.topheaders.enquiryDetails'),
    onPress: openExistingEnquiry,
    testID: 'open-enquiry-details-button',
  };
  const cancel = {
    label: t('common.actions.cancel'),
    onPress: cancelNewEnquiry,
    testID: 'open-enquiry-cancel-button',
  };
  const goOn = {
    label: t('common.actions.continue'),
    onPress: () => modalStateInformation.change({ type: 'OPEN', value: 'USE_EXISTING_DATA' }),
    testID: 'open-enquiry-continue-button',
  };
  return (
    <TitledDialog
      back={mayContinue ? cancel : undefined}
      onward={mayContinue ? goOn : openEnquiry}
      testID="open-enquiry-already-exists-modal"
      title={t('createEnquiry.duplicateEnquiry.headings.enquiryAlreadyExist')}
    >
      <Text>
        {t('createEnquiry.duplicateEnquiry.placeholders.enquiryAlreadyExist', {
          executiveName: existing?.owner_name || 'N/A',
        })}
      </Text>
      {mayContinue && <Text>{t('createEnquiry.duplicateEnquiry.placeholders.stillWantToContinue')}</Text>}
    </TitledDialog>
  );
}

/** Shown if the customer's last enquiry was lost. The user can reopen it or create a new one. */
export function LostEnquiryAlreadyExistsModal() {
  const { modalStateInformation, reopenEnquiry } = useCreateEnquiry();
  const enquiry = usePart(modalStateInformation, state => state.duplicateEnquiryDetails);
  return (
    <TitledDialog
      back={{
        label: t('createEnquiry.duplicateEnquiry.actions.createNew'),
        onPress: () => modalStateInformation.change({ type: 'OPEN', value: 'USE_EXISTING_DATA' }),
        testID: 'lost-enquiry-create-new-button',
      }}
      onward={{
        label: t('createEnquiry.duplicateEnquiry.actions.reopenEnquiry'),
        onPress: () => void reopenEnquiry(),
        testID: 'lost-enquiry-reopen-button',
      }}
      testID="lost-enquiry-already-exists-modal"
      title={t('createEnquiry.duplicateEnquiry.headings.enquiryAlreadyExist')}
    >
      <Text>
        {t('createEnquiry.duplicateEnquiry.placeholders.lostEnquiryExist', {
          enquiryId: enquiry?.enquiry_id,
        })}
      </Text>
      <Text>{t('createEnquiry.duplicateEnquiry.placeholders.reopenEnquiry')}</Text>
    </TitledDialog>
  );
}

/** Asks whether a second enquiry should start with the data of the first. */
export function PreFillDataModel() {
  const { createNewEnquiry, takeOverExistingData } = useCreateEnquiry();
  return (
    <TitledDialog
      back={{
        label: t('createEnquiry.duplicateEnquiry.actions.createNew'),
        onPress: createNewEnquiry,
        testID: 'prefill-data-create-new-button',
      }}
      onward={{
        label: t('createEnquiry.duplicateEnquiry.actions.useExistingData'),
        onPress: () => void takeOverExistingData(),
        testID: 'prefill-data-use-existing-button',
      }}
      testID="prefill-data-modal"
      title={t('createEnquiry.duplicateEnquiry.headings.usePrefilledData')}
    >
      <Text>{t('createEnquiry.duplicateEnquiry.placeholders.usePrefilledData')}</Text>
    </TitledDialog>
  );
}
