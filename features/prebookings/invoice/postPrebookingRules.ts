import { isOn, isPrebookingFieldShown, isRequired } from '@/core/settings/remoteSettings';
import { getCustomerNameConfiguration } from '@/features/prebookings/customerNames';
import { createFieldRules } from '@/features/prebookings/fieldRules';
import { placeFaults } from '@/features/prebookings/sections/address/addressRules';
import { vehicleChoiceFaults } from '@/features/prebookings/vehicleChoiceFaults';
import { t } from '@/i18n/i18n';
import { type Fault, passes } from '@/widgets/form/passes';
import { canVinChange, type PostPrebookingInformation, type PostPrebookingKind } from './postPrebookingState';

type InvoiceField = 'INVOICE_DATE' | 'INVOICE_NUMBER' | 'ACTUAL_DELIVERY_DATE';

const fieldsOfDelivery: InvoiceField[] = ['INVOICE_NUMBER', 'ACTUAL_DELIVERY_DATE'];

/** The invoice's number is asked for with the delivery. */
export const isInvoiceFieldShown = (field: InvoiceField, from: PostPrebookingKind) =>
  isOn(field) && (from === 'CREATE_DELIVERY' || !fieldsOfDelivery.includes(field));

const { isRequired: isShownAndRequired } = createFieldRules();

const missingNames = {
  customerFirstName: 'createEnquiry.personalInformation.errors.firstName',
  customerMiddleName: 'createEnquiry.personalInformation.errors.middleName',
  customerLastName: 'createEnquiry.personalInformation.errors.lastName',
} as const;

/** The sale was agreed under that name already: nobody is stopped by how it is spelt. */
const nameFaults = (data: PostPrebookingInformation) =>
  getCustomerNameConfiguration().map(({ name, isMandatory }): Fault => [
    isMandatory && !data[name].trim(),
    missingNames[name],
    name,
  ]);

/**
 * Whoever chooses another variant chooses its colour, too: the one before may not exist in it, or cost something else. What
 * isn't required, and the record has always lacked, stops nobody.
 */
function vehicleFaults(data: PostPrebookingInformation): Fault[] {
  const { isVehicleChanged, variantList, colorList } = data;
  const offered = { MODEL: undefined, VARIANT: variantList, COLOR: colorList };
  const isNeeded = (field: keyof typeof offered) =>
    isShownAndRequired(field) ||
    (isVehicleChanged && isPrebookingFieldShown(field) && !!offered[field]?.length);
  return [
    ...vehicleChoiceFaults(data, isNeeded),
    [isVehicleChanged && !data.basePrice, 'preBooking.pricing.errors.enterBasePrice', 'basePrice'],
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

/** Whether it may be sent. What is required is so in both forms, also where only one of them shows it. */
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
    // Nobody can type it, so another vehicle than was booked goes without.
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
