/** Names of the five address levels in Indonesia, from the largest to the smallest */
export const addressLevels = ['Province', 'City', 'District', 'Village', 'Postal Code'];

const byLevel = (text: (name: string) => string) =>
  Object.fromEntries(addressLevels.map((name, index) => [`addressLevel${index + 1}`, text(name)]));

const address = {
  placeholders: byLevel(name => name),
  errors: byLevel(name => `Please Enter ${name}`),
};

/** Texts of the consents that customers give with an enquiry */
const consent = {
  optionalConsent: {
    placeholders: {
      marketingByBothDealerAndDistributorConsent:
        'I consent that Karvon Dealer and Distributor may send me such marketing information relating to their business also via the marketing channels identified above.',
      marketingForResearchConsent:
        'I consent that Karvon Dealer and Distributor may use data for research purposes.',
    },
  },
  mandatoryConsent: {
    placeholders: {
      dataToSendToDealerConsent: 'I agree for my data to be sent to the',
      privacyNoticeConsent: 'I acknowledge that I have read and understood the Privacy Notice.',
      termsAndConditionConsent:
        'I acknowledge that I have read and understood the Terms and Conditions of the website.',
      callCenterConsent: 'I agree to have my personal data validated by a Call Center agent over the phone',
    },
  },
};

/** Texts that replace the app's built-in ones. The app uses its own texts for everything that is missing here. */
export const translations = {
  dashboard: { headings: { welcomeBack: 'Good to see you!' } },
  leftMenubarTitles: { App: 'Karvon apps' },
  login: { errors: { sessionExpired: 'Session expired. Please log in again' } },
  common: {
    info: { helpDeskMail: 'Need help? Write to' },
    headings: {
      cancelPopup: 'Submit the cancellation of this booking?',
      beforenoon: 'Morning',
      countryCodeOnNumber: 'Please enter the number with its country code. Possible codes: ',
    },
    topheaders: {
      dailyRoaster: 'Daily Roster',
      enquiryHistory: 'Enquiry History',
      fetchingAppointments: 'Fetching Appointments',
    },
    errors: { DateCannotBeLessThanCurrentDate: 'The selected date cannot be before today' },
  },
  consent,
  createEnquiry: {
    personalInformation: {
      placeholders: address.placeholders,
      errors: {
        ...address.errors,
        title: 'Please Enter The Title',
        salutation: 'Please Enter The Salutation',
      },
    },
    vehicleInformation: {
      errors: { sameModalSelection: 'Preference 2 cannot be the same model as Preference 1' },
    },
    followUpInformation: { errors: { nextFollowUpMode: 'Please Select Next Follow-Up Mode' } },
    TermsAndConditions: {
      actions: {
        otpResendSuccessFully: 'OTP Sent Again',
        updatedSuccessFully: 'Updated Successfully',
        enquirySavedLocal: 'The enquiry is saved on this device and will be sent once you are online',
      },
      headings: { uploadFiveImages: 'You can add up to' },
    },
    enquirySummary: {
      headings: {
        almostDone: 'You’re almost done!',
        previewPopup: 'To complete the enquiry, go on to its summary and choose “Submit Enquiry”',
      },
      mailContent: { body: 'Please find attached the enquiry summary for' },
    },
  },
  preBooking: {
    address: {
      placeholders: address.placeholders,
      errors: {
        ...address.errors,
        enterShipmentAddressLine: 'Please Enter Shipment Address Line',
        enterShipmentPinCode: 'Please Enter Shipment Pin Code',
      },
    },
    customerDetails: { errors: { meritlaStatus: 'Please Select Marital Status' } },
    vehicleDetails: { errors: { enterManufactureOthers: 'Please Enter the Exchange Manufacturer Name' } },
    paymentDetails: {
      errors: {
        chooseAnotherPaymentmode: 'Please take back the present choice before you choose another',
        financeLeaseTenure: 'Please Select Lease Tenure',
      },
    },
    finalize: {
      actions: { otpResendSuccessFully: 'OTP Sent Again' },
      headings: { iacceptTermsConditions: 'I accept Terms & Conditions' },
    },
  },
  shareQuatation: {
    errors: {
      validateBasePrice:
        'A quotation needs a base price. Please check the model, variant and colour of this enquiry',
    },
  },
  quotationHistory: { errors: { noDataFound: 'No Data Found' } },
  discountChargesTaxes: { errors: { dropdownValueSelect: 'Please select an option first' } },
  addEvent: {
    placeholders: { addressLevel1: addressLevels[0], curreny: 'Currency' },
    errors: {
      currency: 'Please Enter Currency',
      endDateGreaterThanStartDate: 'The end date cannot be before the start date',
      allowTillDateGreaterThanEndDate: 'Enquiries must be allowed at least until the end date',
    },
  },
  event: {
    placeholders: { addressLevelOne: addressLevels[0] },
    errors: { startDateLessThanEndDate: 'The start date cannot be after the end date' },
  },
  testDriveDetails: { headings: { testDriveStarted: 'Test Drive Has Started' } },
  testDriveDeclartaion: {
    placeholders: { ciSeriesNumber: 'CI Series Number' },
    errors: {
      depatureDate: 'Please Select Departure Date',
      depatureTime: 'Please Select Departure Time',
      depatureKm: 'Please Enter Departure KM',
      depatureFuel: 'Please Enter Departure Fuel',
    },
  },
  dailyRoaster: { headings: { dailyRoaster: 'Daily Roster' } },
  myAccount: { headings: { availableStatus: 'Your showroom manager has marked you as unavailable.' } },
  defineTargets: {
    headings: { overallTarget: 'Overall Target', setOverAllTarget: 'Set Overall Target' },
  },
  noInternet: {
    placeholders: {
      noInternet:
        'You are currently offline. You can still create enquiries; they will be sent once the network is back',
    },
  },
  // The app shows this text before the leads are assigned. The built-in text, "The following leads have been assigned",
  // would be wrong.
  assignReassignLeadsV2: {
    modals: { someAlreadyAssigned: { line3: 'The following leads are still to be assigned:' } },
  },
  potentialLeads: {
    placeholders: { confirmRequestToLost: 'Are you sure you want to mark this lead as lost?' },
  },
  replicatedLeads: {
    placeholders: { confirmRequestToLost: 'Are you sure you want these leads to be marked as lost?' },
    errors: { selectAtleastOneEnquiry: 'Please Select at Least One Enquiry' },
  },
  exportLeads: {
    toasts: { downloadLinkNotAvailable: 'The file cannot be had at the moment. Please contact support' },
  },
};
