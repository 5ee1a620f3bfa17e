/** What the levels of an address are called here, from the first one on. */
const addressLevels = ['Province', 'City', 'District', 'Village', 'Postal Code'];

const byLevel = (text: (name: string) => string) =>
  Object.fromEntries(addressLevels.map((name, index) => [`addressLevel${index + 1}`, text(name)]));

const address = {
  placeholders: byLevel(name => name),
  errors: byLevel(name => `Please Enter ${name}`),
};

/** What the market's operator has reworded; the app shows its own texts for the rest. */
export const translations = {
  dashboard: { headings: { welcomeBack: 'Good to see you!' } },
  common: { info: { noDataAvailable: 'Nothing here yet', helpDeskMail: 'Need help? Write to' } },
  leftMenubarTitles: { App: 'Karvon apps' },
  createEnquiry: { personalInformation: address },
  preBooking: { address },
  addEvent: { placeholders: { addressLevel1: addressLevels[0] } },
  event: { placeholders: { addressLevelOne: addressLevels[0] } },
};
