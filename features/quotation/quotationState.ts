import { type QuotationPayload } from '@/core/enquiry/quotationPayload';
import { noShareChoices, type ShareChoices } from '@/core/people/shareChoices';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { type Currency } from '@/core/store/auth';
import { priceFromText, toTwoDecimals, wholeAmount } from '@/core/values/numbers';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { type CustomItem, exchangeRateOf } from '@/features/pricing/priceTotals';
import { noPrice, type StoredPrice, type VehiclePriceFields } from '@/features/pricing/vehiclePrice';
import { defaultVehiclePreferenceValue, type VehicleChoice } from '@/widgets/vehicles/vehicleChoice';

/** A vehicle's price for a customer, in the base currency. A list is undefined while it is on its way. */
export type QuotationState = VehicleChoice &
  VehiclePriceFields & {
    modelList: OptionItem[] | undefined;
    salesTypeList: OptionItem[] | undefined;
    salesTypeValue: SelectionValue | null;
    currencyList: Currency[] | undefined;
    /** In which the customer gets it */
    currencyValue: SelectionValue<Currency> | null;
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
  ...noPrice,
  customItems: [],
  remarks: '',
  quotationValidTill: '',
  share: noShareChoices,
};

export const quotationReducer = fieldReducer<QuotationState>()({
  APPLIED_CUSTOM_ITEMS(next, item: CustomItem) {
    next.customItems = [...next.customItems, item];
  },
  REMOVE_CUSTOM_ITEMS(next, items: CustomItem[]) {
    next.customItems = items;
  },
});

/** The price of a stored quotation, in the base currency: it alone is stored in the one that the customer asked for. */
export const storedPrice = (
  { base_price, taxes, charges, discounts, lacks_predefined_rows }: Partial<QuotationPayload>,
  currency?: SelectionValue<Currency> | null,
): StoredPrice => ({
  ...{ taxes, charges, discounts },
  basePrice: Number(toTwoDecimals(priceFromText(base_price) / (exchangeRateOf(currency) || 1))),
  lacksRows: lacks_predefined_rows === 1,
  isAgreed: false,
});

/** What else it brings back. It doesn't know which custom items were marked as taxed. */
export const restoredQuotation = (saved: Partial<QuotationPayload>): Partial<QuotationState> => ({
  customItems: (saved.additional_item ?? []).map(({ id, item_name, item_value, operation_type }, at) => ({
    id: id || `${item_name}-${at}`,
    name: item_name,
    amount: wholeAmount(item_value),
    type: operation_type === 1 ? 'ADD' : 'SUBTRACT',
    isTaxIncluded: false,
  })),
  remarks: saved.remarks ?? '',
  quotationValidTill: saved.quotation_validity ?? '',
});
