import { usePart } from '@/core/screen/screenStore';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { t } from '@/i18n/i18n';
import { FieldAnchor } from '@/widgets/form/FieldAnchor';
import { Input } from '@/widgets/inputs/Input';
import { basePriceBasedOnExchangeRate } from './pricingState';

/** Shows the vehicle's price in the currency that the customer has requested. The user can't change it. */
export function BasePrice({ testID }: { testID: string }) {
  const { entry, pricingDetails } = useCreatePrebooking();
  const price = usePart(pricingDetails, basePriceBasedOnExchangeRate);
  return (
    <FieldAnchor name="basePrice">
      <Input
        disabled
        label={t('shareQuatation.headings.basePrice')}
        mandatory={entry.fields.isRequired('BASE_PRICE')}
        testID={testID}
        value={price}
      />
    </FieldAnchor>
  );
}
