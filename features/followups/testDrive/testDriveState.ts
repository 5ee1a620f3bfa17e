import { type PickedFile } from '@/core/device/pickedFile';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { isOn } from '@/core/settings/remoteSettings';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import {
  noPlannedVehicle,
  noTestDriveVehicle,
  type PlannedVehicle,
  type TestDriveVehicle,
} from './testDriveVehicle';

type DrivenVehicle = TestDriveVehicle & { modelList: OptionItem[] | undefined };

type Documents = {
  idProofType1List: OptionItem[] | undefined;
  idProofType1Value: SelectionValue | null;
  idProofType1Number: string;
  idProof1Document: PickedFile | null;
  idProofType2List: OptionItem[] | undefined;
  idProofType2Value: SelectionValue | null;
  idProofType2Number: string;
  idProof2Document: PickedFile | null;
  isSelectImageModalVisible: boolean;
  /** The identity document for which the user is currently choosing a picture */
  fileChooseType: 'ID_PROOF_1_DOCUMENT' | 'ID_PROOF_2_DOCUMENT';
  /** The customer's signature, as a data URL */
  digitalSignatureURL: string | null;
};

/**
 * What was entered or measured for the drive. Numbers that the user has typed are stored as text. A value that is
 * stored as a number is the default, 0.
 */
type Measures = {
  /** Day of the drive, as "YYYY-MM-DD" */
  testDriveDate: string | null;
  startTime: Date | null;
  endTime: Date | null;
  startingKm: number | string;
  endingKm: string;
  /** Driven distance in kilometres */
  distance: string;
  /** Duration of the drive in minutes */
  duration: number | string;
  /** Whether the drive hasn't begun, is going on, or has ended */
  locationCapturingState: 'STATIC' | 'CAPTURING' | 'CAPTURED';
  /** Whether the fields that are filled in before the drive are locked, because the drive has begun */
  disableInitialData: boolean;
  /** The route in pairs of latitude and longitude */
  storedPreviousLocation: [latitude: number, longitude: number][];
  /** The picture of the route, as a data URL */
  testDriveRouteMap: string | null;
};

/**
 * The market's settings at the time when the form was opened. The form uses this copy, so that a change of the settings
 * during the drive doesn't change the form.
 */
type Ways = {
  isTestDriveRouteMapCapturingEnabled: boolean;
  isTestDriveVehicleEnabled: boolean;
  isTestDriveBeforeDocumentsEnabled: boolean;
};

export type TestDriveDetails = DrivenVehicle & PlannedVehicle & Documents & Measures & Ways;

export const createInitialTestDriveDetails = (): TestDriveDetails => ({
  ...noTestDriveVehicle,
  ...noPlannedVehicle,
  modelList: [],
  idProofType1List: [],
  idProofType1Value: null,
  idProofType1Number: '',
  idProof1Document: null,
  idProofType2List: [],
  idProofType2Value: null,
  idProofType2Number: '',
  idProof2Document: null,
  isSelectImageModalVisible: false,
  fileChooseType: 'ID_PROOF_1_DOCUMENT',
  digitalSignatureURL: null,
  testDriveDate: null,
  startTime: null,
  endTime: null,
  startingKm: 0,
  endingKm: '0',
  distance: '',
  duration: 0,
  locationCapturingState: 'STATIC',
  disableInitialData: false,
  storedPreviousLocation: [],
  testDriveRouteMap: null,
  isTestDriveRouteMapCapturingEnabled: isOn('TEST_DRIVE_ROUTE_CAPTURING'),
  isTestDriveVehicleEnabled: isOn('TEST_DRIVE_VEHICLE'),
  isTestDriveBeforeDocumentsEnabled: isOn('TEST_DRIVE_DOCUMENT_ENABLED_BEFORE_START'),
});

export const testDriveDetailsReducer = fieldReducer<
  TestDriveDetails,
  'startTime' | 'endTime' | 'locationCapturingState' | 'digitalSignatureURL'
>()({
  TEST_DRIVE_START_TIME(next, time: Date | null) {
    next.startTime = time;
  },
  TEST_DRIVE_END_TIME(next, time: Date | null) {
    next.endTime = time;
  },
  CHANGE_LOCATION_CAPTURING_STATE(next, state: Measures['locationCapturingState']) {
    next.locationCapturingState = state;
  },
  STORED_PREVIOUS_LOCATION(next, route: Measures['storedPreviousLocation'] | null | undefined) {
    next.storedPreviousLocation = route ?? [];
  },
  DIGITAL_SIGNATURE_URL(next, signature: string | null) {
    next.digitalSignatureURL = signature;
  },
  MODEL_LIST(next, models: OptionItem[] | undefined) {
    Object.assign(next, noTestDriveVehicle, { modelList: models, modelValue: next.modelValue });
  },
  // Clear the vehicle and variant, otherwise those of the previous model would be sent with the new model.
  MODEL_VALUE(next, model: SelectionValue | null) {
    Object.assign(next, { modelValue: model, testDriveVehicleValue: null, variantValue: null });
  },
  NEXT_FOLLOWUP_MODEL_VALUE(next, model: SelectionValue | null) {
    next.nextFollowupModelValue = model;
    next.nextFollowupVariantValue = null;
  },
  TEST_DRIVE_RESET_VALUE(next) {
    Object.assign(next, { modelValue: null, testDriveVehicleValue: null, variantValue: null });
  },
  NEXT_FOLLOWUP_TEST_DRIVE_RESET_VALUE(next) {
    next.nextFollowupModelValue = null;
    next.nextFollowupTestDriveVehicleValue = null;
    next.nextFollowupVariantValue = null;
  },
});
