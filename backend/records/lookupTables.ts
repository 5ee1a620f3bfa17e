type Row = { id: string | number } & Record<string, string | number>;

/** Rows {id, label}, as the record store keeps them: the label's member differs by table. */
const rows = (label: string, ...pairs: [id: string | number, text: string][]): Row[] =>
  pairs.map(([id, text]) => ({ id, [label]: text }));

/** What a follow-up is about; enquiries and pre-bookings share them. */
export const followupStages = rows(
  'action_name',
  ['1663738541831', 'Telepon Perkenalan'],
  ['16637385418314', 'Test Drive'],
  ['1663738541833', 'Kirim Penawaran'],
  ['1663738541834', 'Kunjungan Showroom'],
  ['1663738541835', 'Negosiasi'],
  ['1737531132501', 'Bank Approved'],
);

export const lookupTables: Record<string, Row[]> = {
  'followup-actions': followupStages,
  'buyer-type': rows(
    'buyer_type',
    ['1669195552512', 'Pembeli Pertama'],
    ['1669195552513', 'Mobil Tambahan'],
    ['1669195552514', 'Tukar Tambah'],
    ['1692334350504', 'Buy-back'],
  ),
  'corporate-company-type': rows(
    'company_type',
    ['1691505638101', 'PT'],
    ['1691505638102', 'CV'],
    ['1691505638103', 'Koperasi'],
  ),
  'corporate-representative-role': rows(
    'role',
    ['1691505638111', 'Direktur'],
    ['1691505638112', 'Manajer Pengadaan'],
    ['1691505638119', 'Lainnya'],
  ),
  'lease-tenure': rows('tenure', [12, '12'], [24, '24'], [36, '36'], [48, '48'], [60, '60']),
  'user-availability-master': rows('status_name', ['1', 'Available'], ['2', 'Not Available']),
};

const requestToLost = '1663751859054';

/** Why a lead comes into a status. */
export const statusReasons: Record<string, Row[]> = {
  [requestToLost]: rows(
    'reason',
    ['1684906978890', 'Memilih model lain'],
    ['1684906978891', 'Harga tidak sesuai'],
    ['1684906978892', 'Pembelian ditunda'],
    ['1684906978893', 'Tidak dapat dihubungi'],
    ['1722510276114', 'Enquiry sudah ada'],
  ),
};
