const firstNames = [
  'Adi', 'Ayu', 'Bima', 'Candra', 'Dian', 'Eka', 'Farhan', 'Gita', 'Hana', 'Indra', 'Joko', 'Kirana', 'Lukman',
  'Maya', 'Nadia', 'Oki', 'Putra', 'Rini', 'Satria', 'Tiara', 'Umar', 'Vina', 'Wahyu', 'Yanti', 'Zaki',
]; // prettier-ignore
const middleNames = ['', '', 'Nur', '', 'Dwi'];
const lastNames = [
  'Wibowo', 'Santoso', 'Permata', 'Hakim', 'Lesmana', 'Nugraha', 'Purnama', 'Rahayu', 'Siregar', 'Tanjung', 'Utomo',
  'Wijaya', 'Yulianto', 'Kusuma', 'Halim', 'Gunawan', 'Fitriani',
]; // prettier-ignore

const pick = (names: string[], at: number) => names[at % names.length] ?? '';

/** The same customer for the same number, with a phone number and an address of their own. */
export function sampleCustomer(number: number) {
  const [first, middle, last] = [pick(firstNames, number), pick(middleNames, number >> 1), pick(lastNames, number * 3)];
  return {
    first_name: first,
    middle_name: middle,
    last_name: last,
    Phone: `0813${21000000 + number * 7919}`,
    Email: `${first}.${last}${number}@surat.example`.toLowerCase(),
  };
}
