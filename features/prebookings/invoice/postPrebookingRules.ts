import { isPrebookingFieldShown, isRequired } from '@/core/settings/remoteSettings';
import { priceFromText } from '@/core/values/numbers';
import { getCustomerNameConfiguration } from '@/features/prebookings/customerNames';
import { createFieldRules } from '@/features/prebookings/fieldRules';
import { placeFaults } from '@/features/prebookings/sections/address/addressRules';
import { vehicleChoiceFaults } from '@/features/prebookings/vehicleChoiceFaults';
import { totalFault } from '@/features/pricing/priceFaults';
import { t } from '@/i18n/i18n';
import { type Fault, passes } from '@/widgets/form/passes';
import { type InvoiceField, isInvoiceFieldShown } from './invoiceFields';
import { soldPrice } from './postPrebookingPayload';
import { canVinChange, type PostPrebookingInformation, type PostPrebookingKind } from './postPrebookingState';

const { isRequired: isShownAndRequired } = createFieldRules();

const missingNames = {
  customerFirstName: 'createEnquiry.personalInformation.errors.firstName',
  customerMiddleName: 'createEnquiry.personalInformation.errors.middleName',
  customerLastName: 'createEnquiry.personalInformation.errors.lastName',
} as const;

/**
 * Checks only that required names aren't empty. Special characters aren't checked again, because the sale was already
 * agreed under this name.
 */
const nameFaults = (data: PostPrebookingInformation) =>
  getCustomerNameConfiguration().map(({ name, isMandatory }): Fault => [
    isMandatory && !data[name].trim(),
    missingNames[name],
    name,
  ]);

/**
 * Returns the validation errors of the vehicle. After the user has changed the vehicle, a variant and a colour must be
 * chosen if there are any, because the previous colour may not exist for the new variant or may have another price. If
 * the vehicle is unchanged, optional fields may stay empty, as they are in the record.
 */
function vehicleFaults(data: PostPrebookingInformation): Fault[] {
  const { isVehicleChanged, variantList, colorList } = data;
  const offered = { MODEL: undefined, VARIANT: variantList, COLOR: colorList };
  const isNeeded = (field: keyof typeof offered) =>
    isShownAndRequired(field) ||
    (isVehicleChanged && isPrebookingFieldShown(field) && !!offered[field]?.length);
  return [
    ...vehicleChoiceFaults(data, isNeeded),
    // In markets without prices, the booked vehicle has none either.
    [
      isVehicleChanged && !data.basePrice && priceFromText(data.bookedPrice.base_price) > 0,
      'preBooking.pricing.errors.enterBasePrice',
      'basePrice',
    ],
    totalFault(soldPrice(data).totalPrice, 'basePrice'),
  ];
}

function vinFaults(data: PostPrebookingInformation): Fault[] {
  if (!isShownAndRequired('CUSTOM_VIN')) return [];
  return data.vin.map((row, index) => [
    canVinChange(data, row) && !row.vin.trim(),
    () => `${t('postPrebooking.errors.enterVin')} ${index + 1}`,
    'vin',
    index,
  ]);
}

/**
 * Tells whether the form can be sent, and shows what is missing. Addresses are also checked for an invoice, although
 * only the delivery's form shows them.
 */
export function validatePostPrebookingInformation(
  data: PostPrebookingInformation,
  from: PostPrebookingKind,
): boolean {
  const isMissing = (field: InvoiceField, value: string | null) =>
    isInvoiceFieldShown(field, from) && isRequired(field) && !value?.trim();
  return passes([
    ...nameFaults(data),
    ...placeFaults(data, 'billing'),
    ...(data.isSameAsBillingAddress ? [] : placeFaults(data, 'shipping')),
    ...vehicleFaults(data),
    // The SNP is required only for the booked vehicle. Another vehicle has no SNP, and the user can't type one.
    [
      isShownAndRequired('CUSTOM_SNP') && !data.isOtherVehicle && !data.snp.trim(),
      'postPrebooking.errors.enterSNPNumber',
      'snp',
    ],
    ...vinFaults(data),
    [
      isMissing('INVOICE_NUMBER', data.invoiceNumber),
      'preBooking.vehicleDetails.errors.enterInvoiceNumber',
      'invoiceNumber',
    ],
    [
      isMissing('INVOICE_DATE', data.invoiceDate),
      'preBooking.vehicleDetails.errors.selectInvoiceDate',
      'invoiceDate',
    ],
    [
      isMissing('ACTUAL_DELIVERY_DATE', data.actualDeliveryDate),
      'postPrebooking.errors.selectActualDeliveryDate',
      'actualDeliveryDate',
    ],
  ]);
}
