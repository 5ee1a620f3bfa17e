import { isOtherRole } from '@/core/people/customers';
import { usePart } from '@/core/screen/screenStore';
import { isPrebookingFieldRequired } from '@/core/settings/remoteSettings';
import { numberRegex } from '@/core/values/numbers';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { EmailField } from '@/widgets/form/EmailField';
import { PhoneField } from '@/widgets/form/PhoneField';
import { TextField } from '@/widgets/form/TextField';
import { GridCells } from '@/widgets/layout/AdaptiveGrid';
import { useCustomerFields } from './useCustomerFields';

/** The fields for a company that buys, and for the person who represents it. */
export const CompanyFields = () => (
  <>
    <Company />
    <Representative />
    <Register />
  </>
);

function Company() {
  const { customer, isShown } = useCustomerFields();
  return (
    <GridCells>
      {isShown('CORPORATE_NAME') && (
        <TextField
          {...customer}
          maxLength={30}
          label={t('preBooking.customerDetails.placeholders.corporateName')}
          mandatory={isPrebookingFieldRequired('CORPORATE_NAME')}
          name="corporateName"
          autoCapitalize="words"
          testID="prebooking-customer-details-corporate-name-input"
        />
      )}
      {isShown('CORPORATE_MOBILE_NUMBER') && (
        <PhoneField
          {...customer}
          label={t('preBooking.customerDetails.placeholders.phoneNumber')}
          mandatory={isPrebookingFieldRequired('CORPORATE_MOBILE_NUMBER')}
          name="corporateMobileNumber"
          testID="prebooking-customer-details-corporate-mobile-number-input"
        />
      )}
      {isShown('CORPORATE_EMAIL') && (
        <EmailField
          {...customer}
          label={t('preBooking.customerDetails.placeholders.email')}
          mandatory={isPrebookingFieldRequired('CORPORATE_EMAIL')}
          name="corporateEmail"
          testID="prebooking-customer-details-corporate-email-input"
        />
      )}
      {isShown('BANK_ACCOUNT_NUMBER') && (
        <TextField
          {...customer}
          keyboardType="numeric"
          label={t('preBooking.customerDetails.placeholders.bankAccountNumber')}
          mandatory={isPrebookingFieldRequired('BANK_ACCOUNT_NUMBER')}
          name="companyBankAccountNumber"
          onChange={(_, text) => customer.onChange('BANK_ACCOUNT_NUMBER', text)}
          testID="prebooking-customer-details-bank-account-number-input"
        />
      )}
      {isShown('BANK_NAME') && (
        <TextField
          {...customer}
          label={t('preBooking.customerDetails.placeholders.bankName')}
          mandatory={isPrebookingFieldRequired('BANK_NAME')}
          name="companyBankName"
          autoCapitalize="words"
          onChange={(_, text) => customer.onChange('BANK_NAME', text)}
          testID="prebooking-customer-details-bank-name-input"
        />
      )}
      {isShown('QUANTITY') && (
        <TextField
          {...customer}
          onChange={(type, typed) => customer.onChange(type, numberRegex(typed))}
          keyboardType="numeric"
          label={t('createEnquiry.personalInformation.placeholders.quantity')}
          mandatory={isPrebookingFieldRequired('QUANTITY')}
          name="quantity"
          selectTextOnFocus
          testID="prebooking-customer-details-quantity-input"
        />
      )}
    </GridCells>
  );
}

function Representative() {
  const { customer, isShown } = useCustomerFields();
  const isRoleTyped = usePart(customer.section, isOtherRole);
  return (
    <GridCells>
      {isShown('REPRESENTATIVE_NAME') && (
        <TextField
          {...customer}
          maxLength={30}
          label={t('preBooking.customerDetails.placeholders.representativeName')}
          mandatory={isPrebookingFieldRequired('REPRESENTATIVE_NAME')}
          name="representativeName"
          autoCapitalize="words"
          testID="prebooking-customer-details-representative-name-input"
        />
      )}
      {isShown('REPRESENTATIVE_ROLE') && (
        <ChoiceField
          {...customer}
          label={t('preBooking.customerDetails.placeholders.representativeRole')}
          mandatory={isPrebookingFieldRequired('REPRESENTATIVE_ROLE')}
          name="representativeRoleValue"
          options="representativeRoleList"
          testID="prebooking-customer-details-representative-role-dropdown"
        />
      )}
      {isRoleTyped && isShown('REPRESENTATIVE_ROLE_OTHER') && (
        <TextField
          {...customer}
          maxLength={30}
          label={t('preBooking.customerDetails.placeholders.enterRepresentativeRole')}
          mandatory={isPrebookingFieldRequired('REPRESENTATIVE_ROLE_OTHER')}
          name="customRepresentativeRole"
          testID="prebooking-customer-details-custom-representative-role-input"
        />
      )}
    </GridCells>
  );
}

/** The fields for the company's type and registration, which the sales documents need */
function Register() {
  const { customer, isShown } = useCustomerFields();
  return (
    <GridCells>
      {isShown('COMPANY_TYPE') && (
        <ChoiceField
          {...customer}
          label={t('preBooking.customerDetails.placeholders.companyType')}
          mandatory={isPrebookingFieldRequired('COMPANY_TYPE')}
          name="companyTypeValue"
          options="companyTypeList"
          testID="prebooking-customer-details-company-type-dropdown"
        />
      )}
      {isShown('COMPANY_VAT') && (
        <TextField
          {...customer}
          maxLength={30}
          label={t('preBooking.customerDetails.placeholders.companyVAT')}
          mandatory={isPrebookingFieldRequired('COMPANY_VAT')}
          name="companyVAT"
          testID="prebooking-customer-details-company-vat-input"
        />
      )}
      {isShown('INDUSTRY') && (
        <TextField
          {...customer}
          label={t('preBooking.customerDetails.placeholders.industry')}
          mandatory={isPrebookingFieldRequired('INDUSTRY')}
          name="industry"
          testID="prebooking-customer-details-industry-input"
        />
      )}
      {isShown('COMPANY_LEGAL_FORM') && (
        <ChoiceField
          {...customer}
          label={t('createEnquiry.personalInformation.placeholders.companyLegalForm')}
          mandatory={isPrebookingFieldRequired('COMPANY_LEGAL_FORM')}
          name="companyLegalFormValue"
          options="companyLegalFormList"
          testID="prebooking-customer-details-company-legal-form-dropdown"
        />
      )}
    </GridCells>
  );
}
