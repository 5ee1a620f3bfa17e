import { getValueFromGrowthBook, isPrebookingFieldRequired } from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { t } from '@/i18n/i18n';
import { type PrebookingAddress } from '@/services/zep/prebookingRecord';
import { type Fault, passes } from '@/widgets/form/passes';
import { type AddressInformationType, type BillAndDelivery } from './addressState';
import { type AddressKind, documentOf, lacksType, shownDocuments } from './documents';

/** Prefixes of field names in validation errors, so that the same field has a different name in each address. */
const idPrefix = { billing: '', shipping: 'shipping-' };

function lineFaults(address: BillAndDelivery, of: AddressKind): Fault[] {
  return address[`${of}AddressLine`].map(({ addressLine, isMandatory, value, testID }) => [
    isMandatory && !value.trim(),
    of === 'billing'
      ? `preBooking.address.errors.address${addressLine}`
      : () => `${t('preBooking.address.errors.enterShipmentAddressLine')} ${addressLine}`,
    idPrefix[of] + testID,
  ]);
}

function levelFaults(address: BillAndDelivery, of: AddressKind): Fault[] {
  const required = getValueFromGrowthBook('ADDRESS_LEVEL_MANDATORY');
  return address[`${of}AddressLevelDropDownList`].map(({ addressLevel, addressLevelValue, testID }) => [
    required.includes(addressLevel) && !idOf(addressLevelValue),
    `preBooking.address.errors.addressLevel${addressLevel}`,
    idPrefix[of] + testID,
  ]);
}

/** Returns what is missing in the lines and levels of an address. */
export const placeFaults = (address: BillAndDelivery, of: AddressKind): Fault[] => [
  ...lineFaults(address, of),
  ...levelFaults(address, of),
];

const documentFaults = (address: AddressInformationType, of: AddressKind, fields: FieldRules): Fault[] =>
  shownDocuments(fields).flatMap((kind): Fault[] => {
    const { type, number } = documentOf(address, of, kind);
    return [
      [
        isPrebookingFieldRequired(`DOCUMENT_TYPE_${kind}`) && !idOf(type),
        `testDriveDetails.errors.documentType${kind}`,
        `${of}IdType${kind}Value`,
      ],
      [
        isPrebookingFieldRequired(`DOCUMENT_TYPE_${kind}_NUMBER`) && !number.trim(),
        'testDriveDetails.errors.referenceDocument',
        `${of}IdType${kind}Number`,
      ],
    ];
  });

const nameFaults = (address: AddressInformationType, { isRequired }: FieldRules): Fault[] => [
  [
    isRequired('SHIPPING_FIRST_NAME') && !address.shippingAddressFirstName.trim(),
    'preBooking.address.errors.enterFirstName',
    'shippingAddressFirstName',
  ],
  [
    isRequired('SHIPPING_MIDDLE_NAME') && !address.shippingAddressMiddleName.trim(),
    'preBooking.address.errors.enterMiddleName',
    'shippingAddressMiddleName',
  ],
  [
    isRequired('SHIPPING_LAST_NAME') && !address.shippingAddressLastName.trim(),
    'preBooking.address.errors.enterLastName',
    'shippingAddressLastName',
  ],
];

/** Tells whether the address step may be left. */
export function validateAddressInformation(address: AddressInformationType, fields: FieldRules): boolean {
  const faultsOf = (of: AddressKind) => [...placeFaults(address, of), ...documentFaults(address, of, fields)];
  return passes([
    ...faultsOf('billing'),
    ...(address.isSameAsBillingAddress ? [] : [...nameFaults(address, fields), ...faultsOf('shipping')]),
  ]);
}

/**
 * Tells whether every number and picture that somebody has entered has a document type. Without it, they would be lost.
 */
export function validateDocumentTypes(
  address: AddressInformationType,
  fields: FieldRules,
  stored: Partial<Record<AddressKind, PrebookingAddress>>,
): boolean {
  const shown: AddressKind[] = address.isSameAsBillingAddress ? ['billing'] : ['billing', 'shipping'];
  return passes(
    shown.flatMap(of =>
      shownDocuments(fields).map((kind): Fault => [
        lacksType(address, of, kind, stored[of]),
        `testDriveDetails.errors.documentType${kind}`,
        `${of}IdType${kind}Value`,
      ]),
    ),
  );
}
