import { getFullAddress } from '@/core/values/addressText';
import { t } from '@/i18n/i18n';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { Text } from '@/widgets/theme/Text';
import { IconText } from '@/widgets/values/IconText';

/** Shows the billing address and the delivery address. */
export function AddressDetails({ prebookingDetails: { address } }: { prebookingDetails: PrebookingRecord }) {
  const [billing = {}, shipping = {}] = Array.isArray(address) ? address : [];
  const title = t('preBookingDetails.headings.billingAddress');
  return (
    <AccordianBox testID="prebooking-address" title={title}>
      <Text variant="h5" weight="bold">
        {title}
      </Text>
      <IconText icon="map-pin" text={getFullAddress(billing)} />
      <Text variant="h5" weight="bold">
        {t('preBookingDetails.headings.shipingAddress')}
      </Text>
      <IconText icon="map-pin" text={getFullAddress(shipping)} />
    </AccordianBox>
  );
}
