import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { Step } from '@/features/prebookings/wizard/steps';
import { TaxChargeDiscount } from '@/features/pricing/TaxChargeDiscount';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { FormPage } from '@/widgets/form/FormPage';
import { ListsNotice } from '@/widgets/form/ListsNotice';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { BasePrice } from './BasePrice';

/** The wizard step for what the vehicle costs. */
export function PricingDetails() {
  const { entry, forms, price, pricingDetails, onPricingDetailsChange } = useCreatePrebooking();
  const { isShown, isRequired } = entry.fields;
  return (
    <FormPage lists={forms[Step.PRICING].lists} testID="prebooking-pricing-details-container">
      <ListsNotice of={price} />
      <AdaptiveGrid>
        {isShown('PRICING_CURRENCY') && (
          <ChoiceField
            section={pricingDetails}
            onChange={onPricingDetailsChange}
            name="currencyValue"
            options="currencyList"
            label={t('shareQuatation.headings.currency')}
            mandatory={isRequired('PRICING_CURRENCY')}
            testID="prebooking-pricing-details-currency-dropdown"
          />
        )}
        {isShown('BASE_PRICE') && <BasePrice testID="prebooking-pricing-details-base-price-input" />}
      </AdaptiveGrid>
      <TaxChargeDiscount section={pricingDetails} onChange={onPricingDetailsChange} />
    </FormPage>
  );
}
