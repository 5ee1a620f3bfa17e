/** What the market's operator has reworded; the app shows its own texts for the rest. */
export const translations = {
  dashboard: { headings: { welcomeBack: 'Good to see you!' } },
  common: { info: { noDataAvailable: 'Nothing here yet' } },
  leftMenubarTitles: { App: 'Karvon apps' },
};
