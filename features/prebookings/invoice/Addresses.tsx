import { usePart } from '@/core/screen/screenStore';
import { AddressHeading, AddressLines } from '@/features/prebookings/sections/address/AddressBlock';
import { t } from '@/i18n/i18n';
import { Text } from '@/widgets/theme/Text';
import { type PostPrebookingForm } from './postPrebookingForm';

/**
 * The fields for the billing address and the delivery address. This form can't change whether the vehicle is delivered
 * to the billing address, because that was decided with the booking.
 */
export function Addresses({ form }: { form: PostPrebookingForm }) {
  const isSame = usePart(form.data, state => state.isSameAsBillingAddress);
  return (
    <>
      <AddressHeading
        address={form.billingAddress}
        mapTestID="post-prebooking-billing-address-map"
        text="preBooking.address.headings.billingAddress"
      />
      <AddressLines
        address={form.billingAddress}
        searchTestID="post-prebooking-address-line-1-google-auto-complete"
      />
      <AddressHeading
        address={isSame ? undefined : form.shippingAddress}
        mapTestID="post-prebooking-shipping-address-map"
        text="preBooking.address.headings.shipingAddress"
      />
      {isSame ? (
        <Text>{t('preBooking.address.headings.sameasBillingAddress')}</Text>
      ) : (
        <AddressLines address={form.shippingAddress} idPrefix="shipping-" />
      )}
    </>
  );
}
