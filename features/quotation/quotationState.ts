import { type QuotationPayload } from '@/core/enquiry/quotationPayload';
import { noShareChoices, type ShareChoices } from '@/core/people/shareChoices';
import { fieldReducer, setterOf } from '@/core/screen/fieldReducer';
import { type Currency } from '@/core/store/auth';
import { priceFromText, toTwoDecimals, wholeAmount } from '@/core/values/numbers';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { agreedRows } from '@/features/pricing/agreedRows';
import { type AppliedRows, noRows, type PriceMasters } from '@/features/pricing/priceRows';
import { type CustomItem, exchangeRateOf } from '@/features/pricing/priceTotals';
import { defaultVehiclePreferenceValue, type VehicleChoice } from '@/widgets/vehicles/vehicleChoice';

/** A vehicle's price for a customer, in the base currency. A list is undefined while it is on its way. */
export type QuotationState = VehicleChoice &
  PriceMasters &
  AppliedRows & {
    modelList: OptionItem[] | undefined;
    salesTypeList: OptionItem[] | undefined;
    salesTypeValue: SelectionValue | null;
    currencyList: Currency[] | undefined;
    /** In which the customer gets it */
    currencyValue: SelectionValue<Currency> | null;
    basePrice: number;
    customItems: CustomItem[];
    remarks: string;
    /** "YYYY-MM-DD", or nothing */
    quotationValidTill: string;
    share: ShareChoices;
  };

export const initialQuotation: QuotationState = {
  ...defaultVehiclePreferenceValue,
  modelList: undefined,
  salesTypeList: undefined,
  salesTypeValue: null,
  currencyList: undefined,
  currencyValue: null,
  taxList: [],
  chargesList: [],
  discountList: [],
  ...noRows,
  basePrice: 0,
  customItems: [],
  remarks: '',
  quotationValidTill: '',
  share: noShareChoices,
};

const noPrice = { ...noRows, basePrice: 0 };

/** A price is that of one vehicle. What was agreed with the customer besides, the custom items, outlives a change of it. */
export const quotationReducer = fieldReducer<QuotationState>()({
  MODEL_VALUE(next, modelValue: SelectionValue | null) {
    Object.assign(next, defaultVehiclePreferenceValue, noPrice, { modelValue });
  },
  VARIANT_VALUE(next, variantValue: SelectionValue | null) {
    Object.assign(next, noPrice, { variantValue, colorList: [], colorValue: null });
  },
  COLOR_VALUE(next, colorValue: SelectionValue | null) {
    Object.assign(next, noPrice, { colorValue });
  },
  // The rows stay until those of the new type are there.
  SALES_TYPE_VALUE(next, salesTypeValue: SelectionValue | null) {
    Object.assign(next, { salesTypeValue, basePrice: 0 });
  },
  REMARKS_VALUE: setterOf<QuotationState>()('remarks'),
  APPLIED_CUSTOM_ITEMS(next, item: CustomItem) {
    next.customItems = [...next.customItems, item];
  },
  REMOVE_CUSTOM_ITEMS(next, items: CustomItem[]) {
    next.customItems = items;
  },
});

/** What a stored quotation brings back. It doesn't know which custom items were marked as taxed. */
export function restoredQuotation(
  saved: Partial<QuotationPayload>,
  masters: PriceMasters,
  currency?: SelectionValue<Currency> | null,
): Partial<QuotationState> {
  // It alone is in the currency that the customer asked for.
  const basePrice = Number(toTwoDecimals(priceFromText(saved.base_price) / (exchangeRateOf(currency) || 1)));
  return {
    basePrice,
    ...agreedRows(saved, basePrice, masters),
    customItems: (saved.additional_item ?? []).map(({ id, item_name, item_value, operation_type }, at) => ({
      id: id || `${item_name}-${at}`,
      name: item_name,
      amount: wholeAmount(item_value),
      type: operation_type === 1 ? 'ADD' : 'SUBTRACT',
      isTaxIncluded: false,
    })),
    remarks: saved.remarks ?? '',
    quotationValidTill: saved.quotation_validity ?? '',
  };
}
