/** What the market's operator has reworded; the app shows English for the rest. */
export const translations = {
  dashboard: {
    actions: { activeEnquiries: 'Enquiry Aktif', followupDue: 'Enquiry Terlambat' },
    headings: {
      scheduledTasks: 'Tugas Terjadwal',
      targets: 'Target',
      conversions: 'Konversi',
      welcomeBack: 'Selamat datang!',
    },
  },
  enquiryList: {
    placeholders: { search: 'Cari nama, ponsel, atau email' },
    actions: { filter: 'Saring', sort: 'Urutkan' },
  },
};
