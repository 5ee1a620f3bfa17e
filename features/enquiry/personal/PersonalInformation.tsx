import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { isCorporate, isFleet } from '@/core/people/customers';
import { usePart } from '@/core/screen/screenStore';
import { isOn, isRequired } from '@/core/settings/remoteSettings';
import { AddressFields } from '@/features/address/AddressFields';
import { AddressMapLink } from '@/features/address/AddressMapLink';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { EnquiryStep } from '@/features/enquiry/wizard/enquiryProgress';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { EmailField } from '@/widgets/form/EmailField';
import { FormPage } from '@/widgets/form/FormPage';
import { PhoneField } from '@/widgets/form/PhoneField';
import { TextField } from '@/widgets/form/TextField';
import { GridBlock, GridCells, GridFrame } from '@/widgets/layout/AdaptiveGrid';
import { CompanyDetails } from './CompanyDetails';
import { CompanyPurchase } from './CompanyPurchase';
import { customerNameFields } from './customerNameFields';
import { FinanceQuestion } from './FinanceQuestion';
import { FleetDetails } from './FleetDetails';
import { isOtherProfession } from './personalStepRules';
import { usePersonalFields } from './usePersonalFields';

/** The wizard step for who the customer is, and where the enquiry comes from. */
export function PersonalInformation() {
  // Render the fields further down a moment later, so that the user can already type in the first one.
  const isWhole = useDeferredValue(true, false);
  const { forms } = useCreateEnquiry();
  return (
    <FormPage
      lists={isWhole ? forms[EnquiryStep.PERSONAL].lists : undefined}
      testID="personal-information-form"
    >
      <GridFrame>
        <Contact />
        {isWhole && <FurtherDetails />}
      </GridFrame>
    </FormPage>
  );
}

function FurtherDetails() {
  const { mode, personalInformation, customerAddress } = useCreateEnquiry();
  const isCompany = usePart(personalInformation, isCorporate);
  return (
    <>
      {isOn('ENQUIRY_MAP') && (
        <GridCells>
          <View style={styles.mapLink}>
            <AddressMapLink
              address={customerAddress}
              testID="personal-information-get-from-google-map-button"
            />
          </View>
        </GridCells>
      )}
      <AddressFields
        address={customerAddress}
        mandatoryLevels="ENQUIRY_ADDRESS_LEVEL_CONFIG"
        searchTestID="personal-information-address-line-1-google-auto-complete"
      />
      {isOn('ENQUIRY_CUSTOMER_TYPE') && <CustomerType />}
      {isOn('ENQUIRY_PROFESSION') && <Profession />}
      {isOn('CREATE_ENQUIRY_SOURCE') && mode !== 'EDIT' && <Source />}
      {isCompany && <CompanyPurchase />}
      <GridCells>{isOn('CREATE_ENQUIRY_FINANCE_AVAILING') && <FinanceQuestion />}</GridCells>
    </>
  );
}

function Contact() {
  const personal = usePersonalFields();
  const { checkForDuplicateBasedOnEmailAndPhone } = useCreateEnquiry();
  return (
    <GridCells>
      {isOn('ENQUIRY_TITLE') && (
        <TextField
          {...personal}
          name="title"
          label={t('createEnquiry.personalInformation.placeholders.title')}
          mandatory={isRequired('ENQUIRY_TITLE')}
          maxLength={30}
          testID="personal-information-title-input"
        />
      )}
      {isOn('ENQUIRY_SALUTATION') && (
        <TextField
          {...personal}
          name="salutation"
          label={t('createEnquiry.personalInformation.placeholders.salutation')}
          mandatory={isRequired('ENQUIRY_SALUTATION')}
          testID="personal-information-salutation-input"
        />
      )}
      {customerNameFields().map(field => (
        <TextField {...personal} {...field} autoCapitalize="words" key={field.name} />
      ))}
      <PhoneField
        {...personal}
        name="mobileNumber"
        label={t('createEnquiry.personalInformation.placeholders.phoneNumber')}
        mandatory={isRequired('ENQUIRY_MOBILE_NUMBER')}
        onLeft={() => void checkForDuplicateBasedOnEmailAndPhone(true)}
        testID="personal-information-phone-number-input"
      />
      <EmailField
        {...personal}
        name="email"
        label={t('createEnquiry.personalInformation.placeholders.email')}
        mandatory={isRequired('ENQUIRY_EMAIL')}
        onBlur={() => void checkForDuplicateBasedOnEmailAndPhone(false)}
        testID="personal-information-email-input"
      />
    </GridCells>
  );
}

function CustomerType() {
  const personal = usePersonalFields();
  const isCompany = usePart(personal.section, isCorporate);
  const isFleetCustomer = usePart(personal.section, isFleet);
  return (
    <>
      <GridCells>
        <ChoiceField
          {...personal}
          name="customerTypeValue"
          options="customerTypeList"
          label={t('createEnquiry.personalInformation.placeholders.customerType')}
          mandatory={isRequired('ENQUIRY_CUSTOMER_TYPE')}
          testID="personal-information-customer-type-dropdown"
        />
      </GridCells>
      {isCompany && (
        <GridBlock>
          <CompanyDetails />
        </GridBlock>
      )}
      {isFleetCustomer && (
        <GridBlock>
          <FleetDetails />
        </GridBlock>
      )}
    </>
  );
}

function Profession() {
  const personal = usePersonalFields();
  const hasParts = usePart(personal.section, state => state.subProfessionList.length > 0);
  const isTyped = usePart(personal.section, isOtherProfession);
  return (
    <GridCells>
      <ChoiceField
        {...personal}
        name="professionTypeValue"
        options="professionTypeList"
        label={t('createEnquiry.personalInformation.placeholders.professionType')}
        mandatory={isRequired('ENQUIRY_PROFESSION')}
        testID="personal-information-profession-type-dropdown"
      />
      {hasParts && isOn('ENQUIRY_SUB_PROFESSION') && (
        <ChoiceField
          {...personal}
          name="subProfessionValue"
          options="subProfessionList"
          label={t('createEnquiry.personalInformation.placeholders.subProfession')}
          mandatory={isRequired('ENQUIRY_SUB_PROFESSION')}
          testID="personal-information-sub-profession-dropdown"
        />
      )}
      {isTyped && (
        <TextField
          {...personal}
          name="customProfession"
          label={t('createEnquiry.personalInformation.placeholders.professionTypeOther')}
          mandatory={isRequired('ENQUIRY_PROFESSION_OTHERS')}
          testID="personal-information-custom-profession-input"
        />
      )}
    </GridCells>
  );
}

function Source() {
  const personal = usePersonalFields();
  const subSources = usePart(personal.section, state => state.leadSubSourceList);
  return (
    <GridCells>
      <ChoiceField
        {...personal}
        name="sourceValue"
        options="sourceList"
        label={t('createEnquiry.personalInformation.placeholders.source')}
        mandatory={isRequired('CREATE_ENQUIRY_SOURCE')}
        testID="personal-information-source-dropdown"
      />
      {subSources !== null && isOn('CREATE_ENQUIRY_SUB_SOURCE') && (
        <ChoiceField
          {...personal}
          name="leadSubSourceValue"
          data={subSources}
          label={t('createEnquiry.personalInformation.placeholders.subSource')}
          mandatory={isRequired('CREATE_ENQUIRY_SUB_SOURCE')}
          testID="personal-information-sub-source-dropdown"
        />
      )}
    </GridCells>
  );
}

const styles = StyleSheet.create({ mapLink: { width: '100%' } });
