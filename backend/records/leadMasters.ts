// The choices that the forms about leads offer. Where the app treats one in a way of its own, its id is a fixed
// master record.

export type Choice = { id: string; name: string; parts?: Choice[] };

const list = (...pairs: [id: string, name: string][]): Choice[] => pairs.map(([id, name]) => ({ id, name }));

export const leadModes = list(
  ['1666858544194', 'Dealora\u00a0APP'],
  ['1666858544195', 'Website'],
  ['1666858544196', 'Call Center'],
  ['1666858544197', 'Impor Massal'],
);

export const leadSources: Choice[] = [
  { id: '1666929951990', name: 'Datang ke Showroom' },
  {
    id: '1663926070773',
    name: 'Website',
    parts: list(['1663926070781', 'Formulir Uji Kendara'], ['1663926070782', 'Konfigurator']),
  },
  {
    id: '1683870189781',
    name: 'Media Sosial',
    parts: list(['1683870189791', 'Iklan Video'], ['1683870189792', 'Pesan Langsung']),
  },
  { id: '1683869742320', name: 'Telemarketing' },
  { id: '1683869716245', name: 'Telepon Masuk' },
  { id: '1666929951992', name: 'Pameran' },
  { id: '1666929951994', name: 'Referensi Pelanggan' },
];

export const modes = {
  call: { id: '1668406378088', name: 'Telepon' },
  callAndMail: { id: '1666177350732', name: 'Telepon dan Email' },
  showroom: { id: '1669041993473', name: 'Kunjungan ke Showroom' },
  home: { id: '1666177351732', name: 'Kunjungan ke Pelanggan' },
  event: { id: '1761301486825', name: 'Pameran' },
};

export const customerTypes = list(['1', 'Perorangan'], ['2', 'Perusahaan'], ['1737539359568', 'Armada']);

export const professions: Choice[] = [
  { id: '1692161484601', name: 'Karyawan Swasta' },
  { id: '1692161484602', name: 'Pegawai Negeri' },
  {
    id: '1692161484603',
    name: 'Wiraswasta',
    parts: list(['1692161484621', 'Perdagangan'], ['1692161484622', 'Jasa'], ['1692161484623', 'Pertanian']),
  },
  { id: '1692161484610', name: 'Lainnya' },
];

export const purchaseReasons = list(
  ['1', 'Mobil keluarga pertama'],
  ['2', 'Mengganti mobil lama'],
  ['3', 'Untuk usaha'],
);
export const fleetPurchaseTypes = list(['1', 'Pembelian langsung'], ['2', 'Sewa jangka panjang']);
export const legalForms = list(
  ['1', 'Perseroan Terbatas'],
  ['2', 'Persekutuan Komanditer'],
  ['3', 'Koperasi'],
);

/** How a vehicle is financed. */
export const financeTypes = list(['1', 'Tunai'], ['2', 'Kredit'], ['4', 'Sewa Guna Usaha']);
/** How a booking is paid. */
export const bookingPayments = list(
  ['1684131400001', 'Transfer Bank'],
  ['1684131400002', 'Kartu Kredit'],
  ['1684131400003', 'Tunai di Kasir'],
);
