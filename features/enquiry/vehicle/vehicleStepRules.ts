import { Config } from '@/core/settings/config';
import { isAskedAndRequired, isOn, isRequired } from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { passes } from '@/widgets/form/passes';
import { isOtherMaker, isOtherModel } from '@/widgets/vehicles/exchangeVehicle';
import { type VehicleInformationType } from './vehicleStepState';

export const isBuyBack = ({ buyerTypeValue }: VehicleInformationType) =>
  idOf(buyerTypeValue) === Config.BUYER_TYPE_BUYBACK_ID;

/** Tells whether the dealership takes the customer's current vehicle, and therefore needs its details. */
export const hasOldVehicle = (vehicle: VehicleInformationType) =>
  isBuyBack(vehicle) ||
  (idOf(vehicle.buyerTypeValue) === Config.BUYER_TYPE_EXCHANGE_ID && isOn('ENQUIRY_EXCAHNGE_INFORMATION'));

/**
 * Tells whether the vehicle step is complete, so that the user may go on. Only the first preferred vehicle has to be
 * complete.
 */
export function validateVehicleInformation(vehicle: VehicleInformationType): boolean {
  const [first] = vehicle.vehiclePreference;
  const isOld = hasOldVehicle(vehicle);
  return passes([
    [!idOf(first?.modelValue), 'createEnquiry.vehicleInformation.errors.selectMode', 'modelValue'],
    [
      !idOf(first?.variantValue) && isRequired('ENQUIRY_VEHICLE_VARIANT'),
      'createEnquiry.vehicleInformation.errors.selectVarient',
      'variantValue',
    ],
    [
      !idOf(first?.colorValue) && isRequired('ENQUIRY_VEHICLE_COLOR'),
      'createEnquiry.vehicleInformation.errors.selectColor',
      'colorValue',
    ],
    [
      !idOf(vehicle.firstTimeKarvonBuyerValue) && isRequired('ENQUIRY_FIRST_TIME_KARVON_BUYER'),
      'createEnquiry.vehicleInformation.errors.selectFirstTimeKarvonBuyer',
      'firstTimeKarvonBuyerValue',
    ],
    [
      !idOf(vehicle.financeType) && isAskedAndRequired('FINANCE_TYPE'),
      'createEnquiry.vehicleInformation.errors.financetype',
      'financeType',
    ],
    [
      !idOf(vehicle.buyerTypeValue),
      'createEnquiry.vehicleInformation.errors.buyerExchange',
      'buyerTypeValue',
    ],
    [
      isOld && !idOf(vehicle.exchangeManufactureValue),
      'createEnquiry.vehicleInformation.errors.selectManufacture',
      'exchangeManufactureValue',
    ],
    [
      isOld && isOtherMaker(vehicle) && !vehicle.exchangeManufactureOthers.trim(),
      'createEnquiry.vehicleInformation.errors.manufactureOthers',
      'exchangeManufactureOthers',
    ],
    [
      isOld && !idOf(vehicle.exchangeModelValue),
      'createEnquiry.vehicleInformation.errors.selectExchangeModel',
      'exchangeModelValue',
    ],
    [
      isOld && isOtherModel(vehicle) && !vehicle.exchangeModelOthers.trim(),
      'createEnquiry.vehicleInformation.errors.modelOthers',
      'exchangeModelOthers',
    ],
    [
      isOld && !vehicle.exchangeVehicleYear.trim() && isRequired('ENQUIRY_OLD_VEHICLE_YEAR'),
      'createEnquiry.vehicleInformation.errors.vehicleYear',
      'exchangeVehicleYear',
    ],
    [
      isOld && !vehicle.exchangeVehicleKm.trim() && isRequired('ENQUIRY_OLD_VEHICLE_KM'),
      'createEnquiry.vehicleInformation.errors.vehicleKm',
      'exchangeVehicleKm',
    ],
  ]);
}
