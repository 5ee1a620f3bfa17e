import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { t } from '@/i18n/i18n';
import { ConfigurationModal } from '@/widgets/configurator/ConfigurationModal';
import { TitledDialog } from '@/widgets/modals/TitledDialog';
import { Text } from '@/widgets/theme/Text';

/** Shows the vehicles that the customer has configured online. The user can link one of them to the enquiry. */
export function EnquiryConfigutorModal() {
  const {
    configuratorInformation,
    personalInformation,
    modalStateInformation,
    onConfigSelect,
    loadNextConfigurations,
  } = useCreateEnquiry();
  const configurations = usePart(configuratorInformation, state => state.configutorData);
  const mobileNumber = usePart(personalInformation, state => state.mobileNumber);
  return (
    <ConfigurationModal
      data={configurations}
      isVisible
      mobileNumber={mobileNumber}
      modalTitle={t('configutor.headings.configurationsAvailable')}
      onClose={() => modalStateInformation.change({ type: 'CLOSE' })}
      onConfigSelect={onConfigSelect}
      onEndReached={() => void loadNextConfigurations()}
    />
  );
}

/**
 * Asks before the enquiry's vehicle changes, because that removes the customer's online configuration from the enquiry.
 */
export function DefaultConfigActiveModal() {
  const { modalStateInformation, removeConfiguration } = useCreateEnquiry();
  const close = {
    label: t('common.actions.smallClose'),
    onPress: () => modalStateInformation.change({ type: 'CLOSE' }),
    testID: 'default-config-close-button',
  };
  return (
    <TitledDialog
      back={isOn('RESTRICT_DUPLICATE_ENQUIRY_CREATION') ? close : undefined}
      onward={{
        label: t('configutor.actions.removeContinueEditing'),
        onPress: removeConfiguration,
        testID: 'default-config-remove-button',
      }}
      testID="default-config-active-modal"
      title={t('configutor.headings.defaultConfigActive')}
    >
      <Text>{t('configutor.placeholders.defaultConfigAlreadyExists')}</Text>
      <Text>{t('configutor.placeholders.changingModelInfoMessage')}</Text>
      <Text>{t('configutor.placeholders.pleaseConfirm')}</Text>
    </TitledDialog>
  );
}
