import { type PickedFile } from '@/core/device/pickedFile';
import { appendCloudFrontUrl } from '@/core/device/storedFiles';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { type OptionItem } from '@/core/values/selection';
import { type CustomerNameFields, storedCustomerNames } from '@/features/prebookings/customerNames';
import { type PrebookingSource } from '@/features/prebookings/source';
import { storedVehicleChoice } from '@/widgets/vehicles/chosenVehicle';
import {
  defaultVehiclePreferenceValue,
  type VehicleChoice,
  vehicleChoiceEffects,
} from '@/widgets/vehicles/vehicleChoice';

/** The content of the pre-booking form that fits on one page. A list is undefined while it is loading. */
export type PrebookingData = CustomerNameFields &
  VehicleChoice & {
    modelList: OptionItem[] | undefined;
    /** "YYYY-MM-DD" */
    tentativeDeliveryDate: string | null;
    /** The agreement that the customer has signed: at most one PDF */
    agreementDocument: PickedFile[];
  };

export const initialPrebookingData: PrebookingData = {
  customerFirstName: '',
  customerMiddleName: '',
  customerLastName: '',
  ...defaultVehiclePreferenceValue,
  modelList: undefined,
  tentativeDeliveryDate: null,
  agreementDocument: [],
};

export const prebookingDataReducer = fieldReducer<PrebookingData>()({
  ...vehicleChoiceEffects,
  // The chosen vehicle came from the previous list, so it is cleared.
  MODEL_LIST(next, modelList: OptionItem[]) {
    Object.assign(next, defaultVehiclePreferenceValue, { modelList });
  },
  VARIANT_LIST(next, variantList: OptionItem[]) {
    Object.assign(next, { variantList, variantValue: null, colorList: [], colorValue: null });
  },
  COLOR_LIST(next, colorList: OptionItem[]) {
    Object.assign(next, { colorList, colorValue: null });
  },
  ADD_AGREEMENT_DOCUMENT(next, documents: PickedFile[]) {
    next.agreementDocument = [...next.agreementDocument, ...documents];
  },
  REMOVE_AGREEMENT_DOCUMENT(next, position: number) {
    next.agreementDocument = next.agreementDocument.filter((_, at) => at !== position);
  },
});

/** Returns what the form starts with: the draft's data or, for a new pre-booking, the lead's. */
export function prebookingDataFrom({ lead, record }: PrebookingSource): Partial<PrebookingData> {
  const known = record ?? lead;
  return {
    ...storedCustomerNames(known),
    ...storedVehicleChoice(known),
    tentativeDeliveryDate: record?.tentative_delivery_date || null,
    agreementDocument: (record?.agreement_document ?? []).map(storedAs => ({
      uri: appendCloudFrontUrl(storedAs, 'AGREEMENT_DOCUMENT') ?? storedAs,
      storedAs,
    })),
  };
}
