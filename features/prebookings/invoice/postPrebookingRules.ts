import {
  isFeatureEnabledGrowthBook,
  isPrebookingFieldEnabled,
  mandatoryConfigurationFromGrowthBook,
} from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { faultsOfNames } from '@/features/prebookings/customerNames';
import { createFieldRules } from '@/features/prebookings/fieldRules';
import { placeFaults } from '@/features/prebookings/sections/address/addressRules';
import { t } from '@/i18n/i18n';
import { type Fault, passes } from '@/widgets/form/passes';
import { type PostPrebookingInformation, type PostPrebookingKind } from './postPrebookingState';

type InvoiceField = 'INVOICE_DATE' | 'INVOICE_NUMBER' | 'ACTUAL_DELIVERY_DATE';

const fieldsOfDelivery: InvoiceField[] = ['INVOICE_NUMBER', 'ACTUAL_DELIVERY_DATE'];

/** The invoice's number is asked for with the delivery. */
export const isInvoiceFieldShown = (field: InvoiceField, from: PostPrebookingKind) =>
  isFeatureEnabledGrowthBook(field) && (from === 'CREATE_DELIVERY' || !fieldsOfDelivery.includes(field));

const { checkPrebookingFieldsMandatory: isRequired } = createFieldRules();

/**
 * Whoever chooses another variant chooses its colour, too: the one before may not exist in it, or cost something else.
 * What the record has always lacked stops nobody.
 */
function vehicleFaults(data: PostPrebookingInformation): Fault[] {
  if (!data.isVehicleChanged) return [];
  const lacksVariant = !idOf(data.variantValue);
  const lacksColor = !idOf(data.colorValue);
  const hasVariants = isPrebookingFieldEnabled('VARIANT') && !!data.variantList?.length;
  const hasColors = isPrebookingFieldEnabled('COLOR') && !!data.colorList?.length;
  return [
    [lacksVariant && (isRequired('VARIANT') || hasVariants), 'preBooking.vehicleDetails.errors.enterVariant'],
    [lacksColor && (isRequired('COLOR') || hasColors), 'preBooking.vehicleDetails.errors.enterColor'],
    [!Number(data.basePrice), 'preBooking.pricing.errors.enterBasePrice'],
  ];
}

function vinFaults({ vin }: PostPrebookingInformation): Fault[] {
  if (!isRequired('CUSTOM_VIN')) return [];
  return vin.map((row, index) => [
    row.isUserAdded && !row.vin.trim(),
    () => `${t('postPrebooking.errors.enterVin')} ${index + 1}`,
  ]);
}

/** Whether it may be sent. What is required is so in both forms, also where only one of them shows it. */
export function validatePostPrebookingInformation(
  data: PostPrebookingInformation,
  from: PostPrebookingKind,
): boolean {
  const isMissing = (field: InvoiceField, value: string | null) =>
    isInvoiceFieldShown(field, from) && mandatoryConfigurationFromGrowthBook(field) && !value?.trim();
  return passes([
    ...faultsOfNames(data),
    ...placeFaults(data, 'billing'),
    ...(data.isSameAsBillingAddress ? [] : placeFaults(data, 'shipping')),
    ...vehicleFaults(data),
    [isRequired('CUSTOM_SNP') && !data.snp.trim(), 'postPrebooking.errors.enterSNPNumber'],
    ...vinFaults(data),
    [isMissing('INVOICE_NUMBER', data.invoiceNumber), 'preBooking.vehicleDetails.errors.enterInvoiceNumber'],
    [isMissing('INVOICE_DATE', data.invoiceDate), 'preBooking.vehicleDetails.errors.selectInvoiceDate'],
    [
      isMissing('ACTUAL_DELIVERY_DATE', data.actualDeliveryDate),
      'postPrebooking.errors.selectActualDeliveryDate',
    ],
  ]);
}
