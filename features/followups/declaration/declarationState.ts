import { type DateValue } from '@/core/dates/dates';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { store } from '@/core/store/store';
import { type OptionItem } from '@/core/values/selection';
import { noTestDriveVehicle, type TestDriveVehicle } from '@/features/followups/testDrive/testDriveVehicle';

/** The fields of a test-drive declaration: which vehicle a customer gets, from whom, when, and in what condition. */
export type TestDriveDeclarationState = TestDriveVehicle & {
  modelList: OptionItem[] | undefined;
  registartionNumber: string;
  vinNumber: string;
  representativeName: string;
  depatureDate: DateValue | null;
  depatureTime: DateValue | null;
  testDriveEndDate: DateValue | null;
  testDriveEndTime: DateValue | null;
  depatureKm: string;
  /** Fuel level in per cent */
  depatureFuel: string;
};

export const createInitialDeclaration = (): TestDriveDeclarationState => ({
  ...noTestDriveVehicle,
  modelList: undefined,
  registartionNumber: '',
  vinNumber: '',
  representativeName: store.getState().auth.userDetails.fullName,
  depatureDate: null,
  depatureTime: null,
  testDriveEndDate: null,
  testDriveEndTime: null,
  depatureKm: '',
  depatureFuel: '',
});

const withoutLetters = (text: string) => text.replace(/[a-z]/gi, '');

export const declarationReducer = fieldReducer<TestDriveDeclarationState>()({
  DEPATURE_KM(next, text: string) {
    next.depatureKm = withoutLetters(text);
  },
  DEPATURE_FUEL(next, text: string) {
    const fuel = withoutLetters(text);
    next.depatureFuel = parseInt(fuel, 10) > 100 ? '100' : fuel;
  },
});
