import { customerNameKeys } from '@/core/people/customers';
import { Config } from '@/core/settings/config';
import { idOf, textOf } from '@/core/values/selection';
import { getCustomerNameConfiguration } from '@/features/prebookings/customerNames';
import { createFieldRules } from '@/features/prebookings/fieldRules';
import { placeFields } from '@/features/prebookings/sections/address/addressRecord';
import { priceWithHiddenRows, roadTaxOf } from '@/features/prebookings/sections/pricing/pricingPayload';
import { type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { isInvoiceFieldShown } from './invoiceFields';
import { type PostPrebookingInformation, type PostPrebookingKind } from './postPrebookingState';

const { isShown, valueOf } = createFieldRules();

const statusAfter = { CREATE_INVOICE: Config.INVOICE_ID, CREATE_DELIVERY: Config.DELIVERED };

function vehicleFields(data: PostPrebookingInformation): WrittenPrebooking {
  const { modelValue, variantValue, colorValue, snp, vin, isOtherVehicle } = data;
  const vins = vin.map(row => row.vin).filter(text => text.trim());
  // `vin` repeats `vin_number_data`. Send an empty list only if the record has VINs: if another vehicle is chosen, it
  // must not keep them.
  const hasVins = vins.length > 0 || vin.some(({ isUserAdded }) => !isUserAdded);
  return {
    model: valueOf('MODEL', textOf(modelValue)),
    model_code: valueOf('MODEL', idOf(modelValue)),
    variant: valueOf('VARIANT', textOf(variantValue)),
    variant_code: valueOf('VARIANT', idOf(variantValue)),
    color: valueOf('COLOR', textOf(colorValue)),
    color_code: valueOf('COLOR', idOf(colorValue)),
    ...(isShown('CUSTOM_SNP') && snp && { snp }),
    ...(isShown('CUSTOM_VIN') && hasVins && { vin: vins }),
    // Stock was reserved for the booked vehicle, so another vehicle must not keep it.
    ...(isOtherVehicle && { factory_order: false, snp_order_number: '', vin_number_data: [] }),
    ...(isShown('CUSTOM_VIN') && { vin_number_data: vins }),
  };
}

/**
 * Returns the price that the page shows and the record stores. The booked vehicle keeps its agreed price, another
 * vehicle gets a new one.
 */
export function soldPrice(data: PostPrebookingInformation) {
  const isAgreed = data.priceState === 'AGREED';
  const price = isAgreed ? data.bookedPrice : priceWithHiddenRows(data.bookedPrice, data);
  return { ...(!isAgreed && price), base_price: String(data.basePrice), roadTax: roadTaxOf(price) };
}

/** Returns the form's fields, and the status that the record gets when it is invoiced or delivered. */
export function generatePostPrebookingPayload(data: PostPrebookingInformation, from: PostPrebookingKind) {
  const { invoiceNumber, invoiceDate, actualDeliveryDate } = data;
  const names: WrittenPrebooking = Object.fromEntries(
    getCustomerNameConfiguration().map(({ name }) => [customerNameKeys[name], data[name]]),
  );
  return {
    ...names,
    address: [
      placeFields(data, 'billing'),
      ...(data.isSameAsBillingAddress ? [] : [placeFields(data, 'shipping')]),
    ],
    ...soldPrice(data),
    ...vehicleFields(data),
    ...(isInvoiceFieldShown('INVOICE_NUMBER', from) && { invoice_number: invoiceNumber || null }),
    ...(isInvoiceFieldShown('INVOICE_DATE', from) && { invoice_date: invoiceDate }),
    ...(isInvoiceFieldShown('ACTUAL_DELIVERY_DATE', from) && { delivery_date: actualDeliveryDate }),
    prebooking_status_id: statusAfter[from],
  };
}
