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

/** A pre-booking that fits one page. A list is undefined while it is on its way. */
export type PrebookingData = CustomerNameFields &
  VehicleChoice & {
    modelList: OptionItem[] | undefined;
    /** "YYYY-MM-DD" */
    tentativeDeliveryDate: string | null;
    /** What the customer has signed: a PDF, one at most */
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
  // What is chosen came from the list before.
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

/** What the lead knows, or what the draft holds. */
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
