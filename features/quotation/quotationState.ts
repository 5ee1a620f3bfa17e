import { type QuotationPayload } from '@/core/enquiry/quotationPayload';
import { noShareChoices, type ShareChoices } from '@/core/people/shareChoices';
import { fieldReducer, setterOf } from '@/core/screen/fieldReducer';
import { type Currency } from '@/core/store/auth';
import { priceFromText, toTwoDecimals, wholeAmount } from '@/core/values/numbers';
import { asAmount } from '@/core/values/readers';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { withBasePrice } from '@/features/pricing/agreedRows';
import { type CustomItem, exchangeRateOf } from '@/features/pricing/priceTotals';
import { noPrice, type StoredPrice, type VehiclePriceFields } from '@/features/pricing/vehiclePrice';
import {
  defaultVehiclePreferenceValue,
  type VehicleChoice,
  vehicleChoiceEffects,
} from '@/widgets/vehicles/vehicleChoice';

/** The content of a quotation. All amounts are in the base currency. A list is undefined while it is loading. */
export type QuotationState = VehicleChoice &
  VehiclePriceFields & {
    modelList: OptionItem[] | undefined;
    salesTypeList: OptionItem[] | undefined;
    salesTypeValue: SelectionValue | null;
    currencyList: Currency[] | undefined;
    /** The currency in which the customer gets the quotation */
    currencyValue: SelectionValue<Currency> | null;
    /**
     * Additions and deductions that were agreed with the customer. They don't depend on the vehicle, so they are kept
     * when another vehicle is chosen.
     */
    customItems: CustomItem[];
    remarks: string;
    /** "YYYY-MM-DD", or empty */
    quotationValidTill: string;
    share: ShareChoices;
    /** The fields of the draft from which the quotation was opened */
    openedDraft: QuotationPayload;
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
  openedDraft: {},
};

/** Removes the base price after a choice on which it depends. */
const clearPrice = (next: QuotationState) => Object.assign(next, withBasePrice(next, 0));

export const quotationReducer = fieldReducer<QuotationState>()({
  MODEL_VALUE(next, modelValue: SelectionValue | null) {
    vehicleChoiceEffects.MODEL_VALUE(next, modelValue);
    clearPrice(next);
  },
  VARIANT_VALUE(next, variantValue: SelectionValue | null) {
    vehicleChoiceEffects.VARIANT_VALUE(next, variantValue);
    clearPrice(next);
  },
  COLOR_VALUE(next, colorValue: SelectionValue | null) {
    next.colorValue = colorValue;
    clearPrice(next);
  },
  SALES_TYPE_VALUE(next, salesTypeValue: SelectionValue | null) {
    next.salesTypeValue = salesTypeValue;
    clearPrice(next);
  },
  REMARKS_VALUE: setterOf<QuotationState>()('remarks'),
  APPLIED_CUSTOM_ITEMS(next, item: CustomItem) {
    next.customItems = [...next.customItems, item];
  },
  REMOVE_CUSTOM_ITEMS(next, items: CustomItem[]) {
    next.customItems = items;
  },
});

/**
 * Returns the price of a stored quotation in the base currency. Only the base price has to be converted, because taxes,
 * charges and discounts are already stored in the base currency.
 */
export const storedPrice = (
  { base_price, taxes, charges, discounts, total }: Partial<QuotationPayload>,
  currency?: SelectionValue<Currency> | null,
): StoredPrice => ({
  taxes,
  charges,
  discounts,
  basePrice: Number(toTwoDecimals(priceFromText(base_price) / (exchangeRateOf(currency) || 1))),
  lacksRows: asAmount(total) === 0,
  isAgreed: false,
});

/**
 * Returns the custom items, the remarks and the validity of a stored quotation. All custom items count as untaxed,
 * because the record doesn't say which of them were marked as taxed.
 */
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
