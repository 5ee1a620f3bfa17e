import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { type VehicleConfiguration } from '@/services/content';
import { Button } from '@/widgets/buttons/Button';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { FlatListWrapper } from '@/widgets/list/FlatListWrapper';
import { DialogTitle } from '@/widgets/modals/DialogTitle';
import { DialogWindow } from '@/widgets/modals/DialogWindow';
import { EmptyList } from '@/widgets/states/EmptyList';
import { Text } from '@/widgets/theme/Text';
import { screenHeight } from '@/widgets/theme/theme';
import { ConfigurationContent } from './ConfigurationContent';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  data: VehicleConfiguration[];
  modalTitle: string;
  /** Whether the dialog is opened from an enquiry's details instead of the form that creates an enquiry. */
  fromEnquiryDetails?: boolean;
  /** Id of the vehicle configuration that the enquiry already has. */
  bindedConfigId?: string | null;
  onConfigSelect: (configuration: VehicleConfiguration) => void;
  /** Loads the next page of vehicle configurations. */
  onEndReached?: () => void;
  /** Phone number of the customer whose vehicle configurations are listed. */
  mobileNumber?: string;
};

/** Lists the vehicles that a customer has configured, so that one of them can be chosen for the enquiry. */
export function ConfigurationModal({
  isVisible,
  onClose,
  data,
  modalTitle,
  fromEnquiryDetails = false,
  bindedConfigId,
  onConfigSelect,
  onEndReached,
  mobileNumber = '',
}: Props) {
  const { width } = useWindowDimensions();
  if (!isVisible) return null;

  const renderConfiguration = ({ item }: { item: VehicleConfiguration }) => {
    const isBound = item.config_id === bindedConfigId;
    return (
      <AccordianBox
        title={t('configutor.headings.configurationDetails')}
        subTitle={`${item.model_name} | ${item.variant_name} | ${item.color_name}`}
      >
        <ConfigurationContent
          isListRenderedInModal
          isConfigurationListAvailable
          model={item.model_name}
          variant={item.variant_name}
          color={item.color_name}
          configurationID={item.config_id}
          submissionDateAndTime={item.submission_date}
          configuratiorPDF={item.pdf}
          fromEnquiryDetails={fromEnquiryDetails}
          isConfigurationBinded={isBound}
          isButtonDisabled={isBound}
          buttonTitle={
            isBound
              ? t('configutor.placeholders.configurationSelected')
              : t('configutor.placeholders.selectThisConfiguration')
          }
          onButtonPress={() => onConfigSelect(item)}
        />
      </AccordianBox>
    );
  };

  return (
    <DialogWindow
      onClose={onClose}
      containerStyle={[styles.card, { width: 0.9 * width }]}
      testID="configuration-modal"
    >
      <View style={styles.content}>
        <DialogTitle>{modalTitle}</DialogTitle>
        {!fromEnquiryDetails && (
          <>
            <Text variant="h5">{t('configutor.placeholders.configurationFound', { mobileNumber })}</Text>
            <Text variant="h5">{t('configutor.placeholders.selectAnyConfiguration')}</Text>
            <Text variant="h5">{t('configutor.placeholders.configureNote')}</Text>
          </>
        )}
        <FlatListWrapper
          ListEmptyComponent={EmptyList}
          data={data}
          keyExtractor={({ config_id }) => config_id}
          renderItem={renderConfiguration}
          onEndReached={onEndReached}
          onEndReachedThreshold={0.5}
          style={styles.list}
        />
        <Button buttonColorVariant="white" buttonRounded="sm" onPress={onClose} testID="configuration-cancel">
          {t('defineTargets.actions.cancel')}
        </Button>
      </View>
    </DialogWindow>
  );
}

const styles = StyleSheet.create({
  card: { maxHeight: '95%' },
  content: { height: 0.7 * screenHeight, flexShrink: 1, gap: 8, paddingHorizontal: 10 },
  list: { flex: 1 },
});
