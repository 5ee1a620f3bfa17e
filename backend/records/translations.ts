/** What the market's operator has reworded or added; the app shows English for the rest. */
export const translations = {
  dashboard: { headings: { welcomeBack: 'Selamat datang!' } },
  common: { info: { noDataAvailable: 'Belum ada data' } },
  leftMenubarTitles: { App: 'Aplikasi' },
};
