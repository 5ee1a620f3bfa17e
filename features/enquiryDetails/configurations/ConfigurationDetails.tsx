import { usePart } from '@/core/screen/screenStore';
import { type EnquiryDetailsScreen } from '@/features/enquiryDetails/createEnquiryDetails';
import { t } from '@/i18n/i18n';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { ConfigurationContent } from '@/widgets/configurator/ConfigurationContent';
import { ConfigurationModal } from '@/widgets/configurator/ConfigurationModal';
import { Loader } from '@/widgets/states/Loader';
import { LoadErrorNotice } from '@/widgets/states/LoadErrorNotice';

type ConfigurationProps = { enquiryDetails: EnquiryRecord; details: EnquiryDetailsScreen };

/**
 * The vehicle configuration that is linked to the enquiry, with a button that shows all configurations of the customer.
 */
export function ConfigurationDetails({ enquiryDetails, details }: ConfigurationProps) {
  const hasOthers = usePart(details.configurationData, ({ rows }) => rows.length > 0);
  const failure = usePart(details.configurationData, state => state.failure);
  const isLoading = usePart(details.configurationData, state => state.isLoading);
  const isKnown = hasOthers || Boolean(enquiryDetails.config_id) || (!isLoading && failure === undefined);
  return (
    <AccordianBox testID="enquiry-configuration" title={t('configutor.headings.configurationDetails')}>
      {failure !== undefined && (
        <LoadErrorNotice onRetry={() => details.getConfigurationData(enquiryDetails)} text={failure} />
      )}
      {!isKnown && isLoading && <Loader />}
      {isKnown && (
        <ConfigurationContent
          buttonTitle={t('configutor.actions.viewAllConfigurations')}
          color={enquiryDetails.config_color}
          configurationID={enquiryDetails.config_id}
          configuratiorPDF={enquiryDetails.config_pdf_path}
          fromEnquiryDetails
          isConfigurationBinded={Boolean(enquiryDetails.config_id)}
          isConfigurationListAvailable={hasOthers}
          model={enquiryDetails.config_model}
          onButtonPress={() => details.open('CONFIGURATIONS')}
          onRemoveConfigPress={() => void details.handleOnRemoveConfigPress(enquiryDetails)}
          submissionDateAndTime={enquiryDetails.config_submitted_on}
          variant={enquiryDetails.config_variant}
        />
      )}
    </AccordianBox>
  );
}

export function AllConfigurations({ enquiryDetails, details }: ConfigurationProps) {
  const configurations = usePart(details.configurationData, ({ rows }) => rows);
  return (
    <ConfigurationModal
      bindedConfigId={enquiryDetails.config_id}
      data={configurations}
      fromEnquiryDetails
      isVisible
      modalTitle={t('configutor.headings.allConfigurations')}
      onClose={details.closeDialog}
      onConfigSelect={configuration => void details.onConfigChangePress(enquiryDetails._id, configuration)}
      onEndReached={() => void details.configurationData.loadNextPage()}
    />
  );
}
