/** A place by its levels: province, city, district, village, postal code. */
type Place = [province: string, city: string, district: string, village: string, postalCode: string];

const places: Place[] = [
  ['Bali', 'Kota Denpasar', 'Denpasar Selatan', 'Sanur', '80228'],
  ['Banten', 'Kota Tangerang Selatan', 'Pondok Aren', 'Jurang Mangu Timur', '15222'],
  ['Banten', 'Kota Tangerang Selatan', 'Serpong', 'Lengkong Gudang', '15321'],
  ['DI Yogyakarta', 'Kota Yogyakarta', 'Gondokusuman', 'Kotabaru', '55224'],
  ['DKI Jakarta', 'Jakarta Barat', 'Kebon Jeruk', 'Kedoya Utara', '11520'],
  ['DKI Jakarta', 'Jakarta Pusat', 'Menteng', 'Gondangdia', '10350'],
  ['DKI Jakarta', 'Jakarta Pusat', 'Menteng', 'Menteng', '10310'],
  ['DKI Jakarta', 'Jakarta Pusat', 'Tanah Abang', 'Bendungan Hilir', '10210'],
  ['DKI Jakarta', 'Jakarta Selatan', 'Kebayoran Baru', 'Gandaria Utara', '12140'],
  ['DKI Jakarta', 'Jakarta Selatan', 'Kebayoran Baru', 'Melawai', '12160'],
  ['DKI Jakarta', 'Jakarta Selatan', 'Tebet', 'Tebet Barat', '12810'],
  ['DKI Jakarta', 'Jakarta Selatan', 'Tebet', 'Tebet Timur', '12820'],
  ['Jawa Barat', 'Kota Bandung', 'Coblong', 'Dago', '40135'],
  ['Jawa Barat', 'Kota Bandung', 'Coblong', 'Lebak Siliwangi', '40132'],
  ['Jawa Barat', 'Kota Bandung', 'Lengkong', 'Malabar', '40262'],
  ['Jawa Barat', 'Kota Bandung', 'Sukajadi', 'Pasteur', '40161'],
  ['Jawa Barat', 'Kota Bekasi', 'Bekasi Selatan', 'Pekayon Jaya', '17148'],
  ['Jawa Barat', 'Kota Bogor', 'Bogor Tengah', 'Pabaton', '16121'],
  ['Jawa Tengah', 'Kota Semarang', 'Candisari', 'Jatingaleh', '50254'],
  ['Jawa Timur', 'Kota Surabaya', 'Tegalsari', 'Kedungdoro', '60261'],
];

export type AddressRow = Record<string, { guid: string; name: string }>;

const toRow = (levels: string[]): AddressRow =>
  Object.fromEntries(
    levels.map((name, at) => [
      `addressLevel${at + 1}`,
      {
        guid: levels
          .slice(0, at + 1)
          .join('/')
          .toLowerCase()
          .replaceAll(' ', '-'),
        name,
      },
    ]),
  );

/** Every place of one level once, together with the places around it. */
export function addressRows(level: number): AddressRow[] {
  const rows = places.map(place => toRow(place.slice(0, level)));
  const last = `addressLevel${level}`;
  return [...new Map(rows.map(row => [row[last]?.guid, row])).values()];
}

export const provinceRecord = (name: string) =>
  addressRows(1).find(row => row.addressLevel1?.name === name)?.addressLevel1;
