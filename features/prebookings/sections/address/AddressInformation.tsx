import { usePart } from '@/core/screen/screenStore';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { Step } from '@/features/prebookings/wizard/steps';
import { t } from '@/i18n/i18n';
import { FormPage } from '@/widgets/form/FormPage';
import { TextField } from '@/widgets/form/TextField';
import { TickField } from '@/widgets/form/TickField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { AddressHeading, AddressLines } from './AddressBlock';
import { DocumentFields } from './DocumentFields';

/** The wizard step for the billing address and the delivery address. */
export function AddressInformation() {
  const { entry, forms, addressInformation, billingAddress, onAddressInformationChange } =
    useCreatePrebooking();
  const isSame = usePart(addressInformation, state => state.isSameAsBillingAddress);
  return (
    <FormPage lists={forms[Step.ADDRESS].lists} testID="prebooking-address-information-container">
      <AddressHeading
        address={billingAddress}
        mapTestID="prebooking-address-information-google-map-button"
        text="preBooking.address.headings.billingAddress"
      />
      <AddressLines
        address={billingAddress}
        searchTestID="prebooking-address-address-line-1-google-auto-complete"
        startsWithLinesWhen={entry.manner.startsWithLinesWhen}
      />
      <DocumentFields of="billing" />
      <TickField
        label={t('preBooking.address.headings.sameasBillingAddress')}
        name="isSameAsBillingAddress"
        onChange={onAddressInformationChange}
        section={addressInformation}
        testID="prebooking-address-information-same-as-billing-address-checkbox"
      />
      {!isSame && <ShippingAddress />}
    </FormPage>
  );
}

function ShippingAddress() {
  const { entry, addressInformation, shippingAddress, onAddressInformationChange } = useCreatePrebooking();
  const { isShown, isRequired } = entry.fields;
  const recipient = { section: addressInformation, onChange: onAddressInformationChange };
  return (
    <>
      <AddressHeading
        address={shippingAddress}
        mapTestID="prebooking-address-information-shipping-address-google-map"
        text="preBooking.address.headings.shipingAddress"
      />
      <AdaptiveGrid>
        {isShown('SHIPPING_FIRST_NAME') && (
          <TextField
            {...recipient}
            name="shippingAddressFirstName"
            autoCapitalize="words"
            label={t('preBooking.address.headings.firstName')}
            mandatory={isRequired('SHIPPING_FIRST_NAME')}
            testID="prebooking-address-information-shipping-address-first-name-input"
          />
        )}
        {isShown('SHIPPING_MIDDLE_NAME') && (
          <TextField
            {...recipient}
            name="shippingAddressMiddleName"
            autoCapitalize="words"
            label={t('preBooking.address.headings.middleName')}
            mandatory={isRequired('SHIPPING_MIDDLE_NAME')}
            testID="prebooking-address-information-shipping-address-middle-name-input"
          />
        )}
        {isShown('SHIPPING_LAST_NAME') && (
          <TextField
            {...recipient}
            name="shippingAddressLastName"
            autoCapitalize="words"
            label={t('preBooking.address.headings.lastName')}
            mandatory={isRequired('SHIPPING_LAST_NAME')}
            testID="prebooking-address-information-shipping-address-last-name-input"
          />
        )}
      </AdaptiveGrid>
      <AddressLines
        address={shippingAddress}
        idPrefix="shipping-"
        startsWithLinesWhen={entry.manner.startsWithLinesWhen}
      />
      <DocumentFields of="shipping" />
    </>
  );
}
