import { type PickedFile } from '@/core/device/pickedFile';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import {
  type AddressLevelEntry,
  type AddressLineEntry,
  generateAddressLevelArray,
  generateAddressLineArray,
} from '@/features/address/addressEntries';

/** The billing address and the delivery address. */
export type BillAndDelivery = {
  billingAddressLine: AddressLineEntry[];
  billingAddressLevelDropDownList: AddressLevelEntry[];
  shippingAddressLine: AddressLineEntry[];
  shippingAddressLevelDropDownList: AddressLevelEntry[];
};

/** Both addresses, with the documents that the customer has shown. */
export type AddressInformationType = BillAndDelivery & {
  idType1List: OptionItem[] | undefined;
  idType2List: OptionItem[] | undefined;
  billingIdType1Value: SelectionValue | null;
  billingIdType1Number: string;
  billingIdType1Document: PickedFile[];
  billingIdType2Value: SelectionValue | null;
  billingIdType2Number: string;
  billingIdType2Document: PickedFile[];
  isSameAsBillingAddress: boolean;
  shippingAddressFirstName: string;
  shippingAddressMiddleName: string;
  shippingAddressLastName: string;
  shippingIdType1Value: SelectionValue | null;
  shippingIdType1Number: string;
  shippingIdType1Document: PickedFile[];
  shippingIdType2Value: SelectionValue | null;
  shippingIdType2Number: string;
  shippingIdType2Document: PickedFile[];
};

export const createInitialAddressInformation = (): AddressInformationType => ({
  billingAddressLine: generateAddressLineArray('PREBOOKING'),
  billingAddressLevelDropDownList: generateAddressLevelArray(),
  idType1List: undefined,
  idType2List: undefined,
  billingIdType1Value: null,
  billingIdType1Number: '',
  billingIdType1Document: [],
  billingIdType2Value: null,
  billingIdType2Number: '',
  billingIdType2Document: [],
  isSameAsBillingAddress: true,
  shippingAddressFirstName: '',
  shippingAddressMiddleName: '',
  shippingAddressLastName: '',
  shippingAddressLine: generateAddressLineArray('PREBOOKING'),
  shippingAddressLevelDropDownList: generateAddressLevelArray(),
  shippingIdType1Value: null,
  shippingIdType1Number: '',
  shippingIdType1Document: [],
  shippingIdType2Value: null,
  shippingIdType2Number: '',
  shippingIdType2Document: [],
});

export const addressInformationReducer = fieldReducer<AddressInformationType>()({});
