import { isOn, isRequired } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { TextField } from '@/widgets/form/TextField';
import { GridCells } from '@/widgets/layout/AdaptiveGrid';
import { usePersonalFields } from './usePersonalFields';

/** The fields for why and how a company buys. */
export function CompanyPurchase() {
  const personal = usePersonalFields();
  return (
    <GridCells>
      {isOn('REASON_FOR_PURCHASE') && (
        <ChoiceField
          {...personal}
          name="reasonForPurchaseValue"
          options="reasonForPurchaseList"
          label={t('createEnquiry.personalInformation.placeholders.reasonForPurchase')}
          mandatory={isRequired('REASON_FOR_PURCHASE')}
          testID="personal-information-reason-for-purchase-dropdown"
        />
      )}
      {isOn('FLEET_PURCHASE_TYPE') && (
        <ChoiceField
          {...personal}
          name="fleetPurchaseValue"
          options="fleetPurchaseList"
          label={t('createEnquiry.personalInformation.placeholders.fleetPurchaseType')}
          mandatory={isRequired('FLEET_PURCHASE_TYPE')}
          testID="personal-information-fleet-purchase-type-dropdown"
        />
      )}
      {isOn('COMPANY_LEGAL_FORM') && (
        <ChoiceField
          {...personal}
          name="companyLegalFormValue"
          options="companyLegalFormList"
          label={t('createEnquiry.personalInformation.placeholders.companyLegalForm')}
          mandatory={isRequired('COMPANY_LEGAL_FORM')}
          testID="personal-information-company-legal-form-dropdown"
        />
      )}
      {isOn('ADDITIONAL_CONTACT_PERSON') && (
        <TextField
          {...personal}
          name="additionalContactPerson"
          autoCapitalize="words"
          label={t('createEnquiry.personalInformation.placeholders.additionalContactPerson')}
          mandatory={isRequired('ADDITIONAL_CONTACT_PERSON')}
          testID="personal-information-additional-contact-person-input"
        />
      )}
      {isOn('INDUSTRY') && (
        <TextField
          {...personal}
          name="industry"
          label={t('createEnquiry.personalInformation.placeholders.industry')}
          mandatory={isRequired('INDUSTRY')}
          testID="personal-information-industry-input"
        />
      )}
      {isOn('FLEET_REQUIREMENT') && (
        <TextField
          {...personal}
          name="fleetRequirement"
          label={t('createEnquiry.personalInformation.placeholders.fleetRequirements')}
          mandatory={isRequired('FLEET_REQUIREMENT')}
          testID="personal-information-fleet-requirement-input"
        />
      )}
    </GridCells>
  );
}
