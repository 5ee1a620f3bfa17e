import { Fragment } from 'react';
import { usePart } from '@/core/screen/screenStore';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { idOf, textOf } from '@/core/values/selection';
import { generateYesOrNo } from '@/core/values/yesOrNo';
import { isBuyBack } from '@/features/enquiry/vehicle/vehicleStepRules';
import {
  type VehicleInformationType,
  type VehiclePreference,
} from '@/features/enquiry/vehicle/vehicleStepState';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { EnquiryStep } from '@/features/enquiry/wizard/enquiryProgress';
import { t } from '@/i18n/i18n';
import { isOtherMaker, isOtherModel } from '@/widgets/vehicles/exchangeVehicle';
import { SummaryHeading, type SummaryRow, SummaryRows, SummarySection } from './SummarySection';

export function VehicleInformationSummary() {
  const { vehicleInformation } = useCreateEnquiry();
  const vehicle = usePart(vehicleInformation, state => state);
  const isExchange = idOf(vehicle.buyerTypeValue) === Config.BUYER_TYPE_EXCHANGE_ID;
  return (
    <SummarySection
      step={EnquiryStep.VEHICLE}
      title={t('createEnquiry.vehicleInformation.headings.VehicleInformation')}
    >
      {vehicle.vehiclePreference.map((preference, place) => (
        <Fragment key={place}>
          <SummaryHeading>
            {`${t('createEnquiry.vehicleInformation.placeholders.preference')} ${place + 1}`}
          </SummaryHeading>
          <SummaryRows
            rows={[...rowsOfPreference(preference), ...(place === 0 ? rowsOfPurchase(vehicle) : [])]}
          />
        </Fragment>
      ))}
      {(isExchange || isBuyBack(vehicle)) && (
        <>
          <SummaryHeading>
            {t(
              isExchange
                ? 'createEnquiry.vehicleInformation.headings.exchangeVehicleInformation'
                : 'createEnquiry.vehicleInformation.headings.buyBackVehicleInformation',
            )}
          </SummaryHeading>
          <SummaryRows rows={rowsOfOldVehicle(vehicle)} />
        </>
      )}
    </SummarySection>
  );
}

const rowsOfPreference = (preference: VehiclePreference): SummaryRow[] => [
  [t('createEnquiry.vehicleInformation.placeholders.model'), textOf(preference.modelValue)],
  [t('createEnquiry.vehicleInformation.placeholders.variant'), textOf(preference.variantValue)],
  [t('createEnquiry.vehicleInformation.placeholders.color'), textOf(preference.colorValue)],
];

const rowsOfPurchase = (vehicle: VehicleInformationType): SummaryRow[] => [
  [
    t('createEnquiry.vehicleInformation.placeholders.firstTimeKarvonBuyer'),
    textOf(vehicle.firstTimeKarvonBuyerValue),
  ],
  [t('createEnquiry.vehicleInformation.placeholders.buyerType'), textOf(vehicle.buyerTypeValue)],
];

function rowsOfOldVehicle(vehicle: VehicleInformationType): SummaryRow[] {
  const hasScrapping = isOn('SCRAPPING_PROGRAM');
  return [
    [
      t('createEnquiry.vehicleInformation.placeholders.manufacturer'),
      textOf(vehicle.exchangeManufactureValue),
    ],
    [
      t('createEnquiry.vehicleInformation.placeholders.manufactureOthers'),
      vehicle.exchangeManufactureOthers,
      isOtherMaker(vehicle),
    ],
    [t('createEnquiry.vehicleInformation.placeholders.model'), textOf(vehicle.exchangeModelValue)],
    [
      t('createEnquiry.vehicleInformation.placeholders.modelOthers'),
      vehicle.exchangeModelOthers,
      isOtherModel(vehicle),
    ],
    [
      t('createEnquiry.vehicleInformation.placeholders.variant'),
      textOf(vehicle.exchangeVariantValue),
      isOn('ENQUIRY_OLD_VEHICLE_VARIANT'),
    ],
    [
      t('createEnquiry.vehicleInformation.placeholders.color'),
      textOf(vehicle.exchangeColorValue),
      isOn('ENQUIRY_OLD_VEHICLE_COLOR'),
    ],
    [t('createEnquiry.vehicleInformation.placeholders.exchangeVehicleYear'), vehicle.exchangeVehicleYear],
    [
      t('createEnquiry.vehicleInformation.placeholders.registrationNumber'),
      vehicle.exchangeVehicleRegistrationNumber,
    ],
    [t('createEnquiry.vehicleInformation.placeholders.exchangeVehicleKm'), vehicle.exchangeVehicleKm],
    [
      t('createEnquiry.vehicleInformation.placeholders.scrappingProgram'),
      generateYesOrNo(vehicle.scrappingProgram),
      hasScrapping,
    ],
    [
      t('createEnquiry.vehicleInformation.placeholders.scrapOwnCar'),
      generateYesOrNo(vehicle.scrapOwnCar),
      hasScrapping,
    ],
  ];
}
