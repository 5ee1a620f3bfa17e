import { isCorporate, isCustomerTypePrivate } from '@/core/people/customers';
import { usePart } from '@/core/screen/screenStore';
import { isPrebookingFieldRequired } from '@/core/settings/remoteSettings';
import { getCustomerNameConfiguration } from '@/features/prebookings/customerNames';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { Step } from '@/features/prebookings/wizard/steps';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { EmailField } from '@/widgets/form/EmailField';
import { FormPage } from '@/widgets/form/FormPage';
import { PhoneField } from '@/widgets/form/PhoneField';
import { TextField } from '@/widgets/form/TextField';
import { GridCells, GridFrame } from '@/widgets/layout/AdaptiveGrid';
import { CompanyFields } from './CompanyFields';
import { PersonFields } from './PersonFields';
import { useCustomerFields } from './useCustomerFields';

/** The customer step. It shows further fields for a company or a private person, but none for a fleet. */
export function CustomerDetails() {
  const { customerInformation, forms } = useCreatePrebooking();
  const isCompany = usePart(customerInformation, isCorporate);
  const isPerson = usePart(customerInformation, state => isCustomerTypePrivate(state.customerTypeValue));
  return (
    <FormPage lists={forms[Step.CUSTOMER].lists} testID="prebooking-customer-details-container">
      <GridFrame>
        <Contact />
        {isCompany && <CompanyFields />}
        {isPerson && <PersonFields />}
      </GridFrame>
    </FormPage>
  );
}

const names = {
  customerFirstName: {
    label: () => t('preBooking.customerDetails.placeholders.firstName'),
    testID: 'prebooking-customer-first-name-input',
  },
  customerMiddleName: {
    label: () => t('preBooking.customerDetails.placeholders.middleName'),
    testID: 'prebooking-customer-middle-name-input',
  },
  customerLastName: {
    label: () => t('preBooking.customerDetails.placeholders.lastName'),
    testID: 'prebooking-customer-last-name-input',
  },
};

function Contact() {
  const { customer, isShown } = useCustomerFields();
  return (
    <GridCells>
      {getCustomerNameConfiguration().map(({ name, field, isMandatory }) => (
        <TextField
          {...customer}
          autoCapitalize="words"
          key={name}
          label={names[name].label()}
          mandatory={isMandatory}
          name={name}
          onChange={(_, text) => customer.onChange(field, text)}
          testID={names[name].testID}
        />
      ))}
      <EmailField
        {...customer}
        label={t('preBooking.customerDetails.placeholders.email')}
        name="email"
        testID="prebooking-customer-details-email-input"
      />
      <PhoneField
        {...customer}
        label={t('preBooking.customerDetails.placeholders.mobileNumber')}
        name="mobileNumber"
        testID="prebooking-customer-details-mobile-number-input"
      />
      {isShown('CUSTOMER_TYPE') && (
        <ChoiceField
          {...customer}
          label={t('preBooking.customerDetails.placeholders.customerType')}
          mandatory={isPrebookingFieldRequired('CUSTOMER_TYPE')}
          name="customerTypeValue"
          options="customerTypeList"
          testID="prebooking-customer-details-customer-type-dropdown"
        />
      )}
    </GridCells>
  );
}
