import { createSlice } from '@reduxjs/toolkit';
import { replaceField } from './replaceField';

/** The filter of a list: the chosen ids by filter key. Some screens pass a plain number instead. */
export type ListFilter = Record<string, string[] | number>;

/** The date range of a list. Texts are written as "YYYY-MM-DD". */
export type ListDateRange = { fromDate?: Date | string; toDate?: Date | string };

/**
 * A PDF to show. `url` is Base64 text if `type` is "base64", with or without the start of a data URL. Otherwise it is
 * the URL of a file.
 */
export type PdfDocument = { url: string; type?: 'base64' | 'pdf' };

export type GeocodedAddressComponent = { long_name: string; types: string[] };

/** What a screen passes to the address screen. */
export type AddAddressDetails = {
  /** The position in decimal degrees, with 6 decimals */
  currentLatitude: string;
  currentLongitude: string;
  addressComponents: GeocodedAddressComponent[];
  formattedAddress: string;
  isEditEventDetails?: boolean;
  /** Called with the JSON text of the address that the user has confirmed. */
  onBack: (pickedAddress: string) => void;
};

/** A potential lead that is being converted into an enquiry. */
export type PotentialLeadDetails = {
  _id: string;
  potential_enquiry_id?: string;
  first_name?: string;
  middle_name?: string;
  last_name?: string;
  Phone?: string;
  Email?: string;
  lead_source_id?: string;
  lead_sub_source_id?: string;
  lead_source_event_id?: string;
  model_code?: string;
};

/** One of several leads of the same customer. */
export type DuplicateLead = {
  _id: string;
  enquiry_id?: string;
  lead_status?: string;
  status?: string;
  outlet_id?: string;
  model?: string;
  submitted_on?: string;
  owner_name?: string;
};

export type StockUnit = { snp: string; vin: string };

/** The car from the stock for which a pre-booking or booking is made. */
export type VehicleStockDetails = StockUnit & {
  type: 'PREBOOKING' | 'BOOKING';
  modelCode: string;
  modelName: string;
  variantCode: string;
  variantName: string;
  colorCode: string;
  colorName: string;
  count?: number;
  /** All cars in stock with this model, variant and colour */
  vehicleStock: StockUnit[];
};

type AppState = {
  isLoading?: boolean;
  isInternetAvailable: boolean;
  enquiryFilter?: ListFilter;
  enquiryDateRange?: ListDateRange;
  /**
   * True once the enquiry list has taken over the filter that another screen has set for it. False makes the list load
   * again with that filter.
   */
  disableFetchEnquiryList: boolean;
  prebookingFilter?: ListFilter;
  prebookingDateRange?: ListDateRange;
  disableFetchPrebookingList: boolean;
  disableFetchNotificationList: boolean;
  totalUnReadNotificationCount?: number;
  pdfData?: PdfDocument | PdfDocument[];
  addAddressDetails?: AddAddressDetails;
  potentialLeadDetails: PotentialLeadDetails | null;
  replicatedLeadDetails: DuplicateLead[];
  vehicleStockDetails: VehicleStockDetails | null;
  /** The enquiry for which `vehicleStockDetails` was picked */
  vehicleStockEnquiryId?: string;
  sessionAlertModelVisible: boolean;
  vehicleAvailabilityAlertVisible: boolean;
  vehicleAvailabilityAlertData: string | null;
  vehicleAvailabilityAlertType: '' | 'followup' | 'testdrivedeclaration';
  vehicleAvailabilityTime: string | null;
  submitTestDriveForm: boolean;
  enquiryDetails?: object;
  checkPIDataGoBackModal: boolean;
  persistDataFromAddAddress: boolean;
};

/** Initial values of the data that one screen passes to another, such as customers, documents and filters */
const noHandOvers = {
  enquiryFilter: undefined,
  enquiryDateRange: undefined,
  prebookingFilter: undefined,
  prebookingDateRange: undefined,
  totalUnReadNotificationCount: undefined,
  pdfData: undefined,
  addAddressDetails: undefined,
  potentialLeadDetails: null,
  replicatedLeadDetails: [],
  vehicleStockDetails: null,
  vehicleStockEnquiryId: undefined,
  enquiryDetails: undefined,
} satisfies Partial<AppState>;

const initialState: AppState = {
  ...noHandOvers,
  isInternetAvailable: false,
  disableFetchEnquiryList: false,
  disableFetchPrebookingList: false,
  disableFetchNotificationList: false,
  sessionAlertModelVisible: false,
  vehicleAvailabilityAlertVisible: false,
  vehicleAvailabilityAlertData: null,
  vehicleAvailabilityAlertType: '',
  vehicleAvailabilityTime: null,
  submitTestDriveForm: false,
  checkPIDataGoBackModal: false,
  persistDataFromAddAddress: false,
};

const replace = replaceField<AppState>();

const slice = createSlice({
  name: 'app',
  initialState,
  reducers: {
    setLoading: replace('isLoading'),
    setIsInternetAvailable: replace('isInternetAvailable'),
    setEnquiryFilter: replace('enquiryFilter'),
    setEnquiryDateRange: replace('enquiryDateRange'),
    setDisableFetchEnquiryList: replace('disableFetchEnquiryList'),
    setPrebookingFilter: replace('prebookingFilter'),
    setPrebookingDateRange: replace('prebookingDateRange'),
    setDisableFetchPrebookingList: replace('disableFetchPrebookingList'),
    setDisableFetchNotificationList: replace('disableFetchNotificationList'),
    setTotalUnReadNotificationCount: replace('totalUnReadNotificationCount'),
    setPdfData: replace('pdfData'),
    setAddAddressDetails: replace('addAddressDetails'),
    setPotentialLeadDetails: replace('potentialLeadDetails'),
    setReplicatedLeadDetails: replace('replicatedLeadDetails'),
    setVehicleStockDetails: replace('vehicleStockDetails'),
    setVehicleStockEnquiryId: replace('vehicleStockEnquiryId'),
    setSessionAlertModelVisible: replace('sessionAlertModelVisible'),
    setVehicleAvailabilityAlertVisible: replace('vehicleAvailabilityAlertVisible'),
    setVehicleAvailabilityAlertData: replace('vehicleAvailabilityAlertData'),
    setVehicleAvailabilityAlertType: replace('vehicleAvailabilityAlertType'),
    setVehicleAvailabilityTime: replace('vehicleAvailabilityTime'),
    setSubmitTestDriveForm: replace('submitTestDriveForm'),
    setEnquiryDetailsAction: replace('enquiryDetails'),
    setCheckPIDataGoBackModal: replace('checkPIDataGoBackModal'),
    setPersistDataFromAddAddress: replace('persistDataFromAddAddress'),
    /** Clears the data that screens have passed to each other, so that the next user doesn't see it. */
    clearHandOvers: state => ({ ...state, ...noHandOvers }),
  },
});

export const {
  setLoading,
  setIsInternetAvailable,
  setEnquiryFilter,
  setEnquiryDateRange,
  setDisableFetchEnquiryList,
  setPrebookingFilter,
  setPrebookingDateRange,
  setDisableFetchPrebookingList,
  setDisableFetchNotificationList,
  setTotalUnReadNotificationCount,
  setPdfData,
  setAddAddressDetails,
  setPotentialLeadDetails,
  setReplicatedLeadDetails,
  setVehicleStockDetails,
  setVehicleStockEnquiryId,
  setSessionAlertModelVisible,
  setVehicleAvailabilityAlertVisible,
  setVehicleAvailabilityAlertData,
  setVehicleAvailabilityAlertType,
  setVehicleAvailabilityTime,
  setSubmitTestDriveForm,
  clearHandOvers,
} = slice.actions;
/** @public */
export const { setEnquiryDetailsAction, setCheckPIDataGoBackModal, setPersistDataFromAddAddress } =
  slice.actions;

// These actions make a list reload when it is next in view, with the filter that was set for it.
export const reloadEnquiryList = () => slice.actions.setDisableFetchEnquiryList(false);
export const reloadPrebookingList = () => slice.actions.setDisableFetchPrebookingList(false);
export const reloadNotificationList = () => slice.actions.setDisableFetchNotificationList(false);

export const appReducer = slice.reducer;
