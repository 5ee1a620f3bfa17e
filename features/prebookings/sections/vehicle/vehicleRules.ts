import { isCorporate } from '@/core/people/customers';
import { isPrebookingFieldRequired, isPrebookingFieldShown } from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { type CustomerInformationType } from '@/features/prebookings/sections/customer/customerState';
import { vehicleChoiceFaults } from '@/features/prebookings/vehicleChoiceFaults';
import { totalFault } from '@/features/pricing/priceFaults';
import { type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { type Fault, passes } from '@/widgets/form/passes';
import { isOtherMaker, isOtherModel } from '@/widgets/vehicles/exchangeVehicle';
import { type VehicleDetailsType } from './vehicleState';

/** Limits the number of VIN fields, whatever quantity the user enters. Nobody types more VINs than this. */
const MOST_VIN_FIELDS = 100;

type Buyer = Pick<CustomerInformationType, 'customerTypeValue' | 'quantity'>;

/**
 * Returns how many VINs a factory order has. Companies can buy several vehicles at once. They have no VIN field until the
 * quantity is entered, unless the form doesn't ask for it.
 */
export function vinFieldCount(customer: Buyer) {
  const unknown = isPrebookingFieldShown('QUANTITY') ? 0 : 1;
  return isCorporate(customer) ? Math.min(Number(customer.quantity) || unknown, MOST_VIN_FIELDS) : 1;
}

/** Returns the typed VINs, except those whose fields have disappeared because the quantity was reduced. */
export const typedVins = ({ customVINList }: VehicleDetailsType, customer: Buyer) =>
  customVINList.slice(0, vinFieldCount(customer));

/**
 * Returns the VINs of the chosen cars from the stock. Companies can buy several cars, other customers only one. If the
 * customer type is unchanged, all VINs that were already stored are kept.
 */
export function chosenVins(
  { vinValue, storedVins }: Pick<VehicleDetailsType, 'vinValue' | 'storedVins'>,
  customer: Pick<CustomerInformationType, 'customerTypeValue' | 'storedTypeId'>,
) {
  if (!customer.customerTypeValue || isCorporate(customer)) return vinValue;
  const isAsStored = idOf(customer.customerTypeValue) === customer.storedTypeId;
  return vinValue.filter((vin, at) => at === 0 || (isAsStored && storedVins.includes(vin)));
}

/** Checks two keys, because the market's settings spell this field in two ways. */
export const isExchangeVariantRequired = ({ isShown }: FieldRules) =>
  isShown('EXCHANGE_VARIANT') && isPrebookingFieldRequired('EXCHANGE_VARIENT');

function stockFaults(vehicle: VehicleDetailsType, customer: Buyer): Fault[] {
  const { stockColorValue, availabilityList, factoryOrder, customSNP, snpValue } = vehicle;
  const vins = typedVins(vehicle, customer);
  return [
    [
      !stockColorValue && availabilityList.length > 0 && !factoryOrder,
      'preBooking.vehicleDetails.errors.selectColor',
      'stockColorValue',
    ],
    [
      !!stockColorValue && !factoryOrder && !snpValue,
      'preBooking.vehicleDetails.errors.selectSNP',
      'snpValue',
    ],
    [factoryOrder && !customSNP, 'preBooking.vehicleDetails.errors.enterSNP', 'customSNP'],
    [
      factoryOrder && (vins.length === 0 || vins.some(vin => !vin.trim())),
      'preBooking.vehicleDetails.errors.enterVIN',
      'customVINList',
      Math.max(
        0,
        vins.findIndex(vin => !vin.trim()),
      ),
    ],
  ];
}

const isYear = (text: string) => /^\d{4}$/.test(text) && Number(text) <= new Date().getFullYear();

function exchangeFaults(vehicle: VehicleDetailsType, fields: FieldRules): Fault[] {
  const { isRequired } = fields;
  const year = vehicle.exchangeVehicleYear;
  const isListed = !isOtherModel(vehicle);
  return [
    [
      isRequired('EXCHANGE_MANUFACTURER') && !idOf(vehicle.exchangeManufactureValue),
      'preBooking.vehicleDetails.errors.enterManufacturer',
      'exchangeManufactureValue',
    ],
    [
      isRequired('EXCHANGE_MANUFACTURER_OTHERS') &&
        isOtherMaker(vehicle) &&
        !vehicle.exchangeManufactureOthers,
      'preBooking.vehicleDetails.errors.enterManufactureOthers',
      'exchangeManufactureOthers',
    ],
    [
      isRequired('EXCHANGE_MODEL') && !idOf(vehicle.exchangeModelValue),
      'preBooking.vehicleDetails.errors.enterExchangeModel',
      'exchangeModelValue',
    ],
    [
      isRequired('EXCHANGE_MODEL_OTHERS') && isOtherModel(vehicle) && !vehicle.exchangeModelOthers,
      'preBooking.vehicleDetails.errors.enterModelOthers',
      'exchangeModelOthers',
    ],
    [
      isExchangeVariantRequired(fields) && isListed && !idOf(vehicle.exchangeVariantValue),
      'preBooking.vehicleDetails.errors.enterExchangeVariant',
      'exchangeVariantValue',
    ],
    [
      isRequired('EXCHANGE_COLOR') && isListed && !idOf(vehicle.exchangeColorValue),
      'preBooking.vehicleDetails.errors.enterExchangeColor',
      'exchangeColorValue',
    ],
    [
      isRequired('EXCHANGE_MAKE_YEAR') && !year,
      'preBooking.vehicleDetails.errors.enterExchangeMakeYear',
      'exchangeVehicleYear',
    ],
    [
      isRequired('EXCHANGE_MAKE_YEAR') && !isYear(year),
      'preBooking.vehicleDetails.errors.enterExchangeValidYear',
      'exchangeVehicleYear',
    ],
  ];
}

type Surroundings = {
  customer: Buyer;
  fields: FieldRules;
  /** The price that the vehicle step sends. Empty if the wizard has a pricing step */
  price: Pick<WrittenPrebooking, 'base_price' | 'totalPrice'>;
};

/** Tells whether the vehicle step may be left. */
export function validateVehicleDetails(
  vehicle: VehicleDetailsType,
  { customer, fields, price }: Surroundings,
): boolean {
  const { isShown, isRequired } = fields;
  return passes([
    ...vehicleChoiceFaults(vehicle, isRequired),
    ...(isShown('STOCK_DETAILS') ? stockFaults(vehicle, customer) : []),
    [
      isRequired('SALES_TYPE') && !idOf(vehicle.salesTypeValue),
      'preBooking.vehicleDetails.errors.enterSalesType',
      'salesTypeValue',
    ],
    [
      isRequired('BASE_PRICE') && price.base_price === '0',
      'preBooking.pricing.errors.enterBasePrice',
      'basePrice',
    ],
    totalFault(price.totalPrice, 'basePrice'),
    ...(vehicle.wantToExchange ? exchangeFaults(vehicle, fields) : []),
    [
      isRequired('SNP_ORDER_NUMBER') && vehicle.withCarReservation && !vehicle.snpNumber.trim(),
      'preBooking.vehicleDetails.errors.enterSNPOrderNumber',
      'snpNumber',
    ],
  ]);
}
