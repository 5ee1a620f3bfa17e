const words = (text: string) => text.split(' ');

const firstNames = words(
  'Adi Ayu Bima Candra Dian Eka Farhan Gita Hana Indra Joko Kirana Lukman Maya Nadia Oki Putra Rini Satria Tiara Umar Vina Wahyu Yanti Zaki',
);
const middleNames = ['', '', 'Nur', '', 'Dwi'];
const lastNames = words(
  'Wibowo Santoso Permata Hakim Lesmana Nugraha Purnama Rahayu Siregar Tanjung Utomo Wijaya Yulianto Kusuma Halim Gunawan Fitriani',
);

const pick = (names: string[], at: number) => names[at % names.length] ?? '';

/**
 * Creates the sample customer with this number. Each number has its own phone number and e-mail address, which never
 * change.
 */
export function sampleCustomer(number: number) {
  const [first, last] = [pick(firstNames, number), pick(lastNames, number * 3)];
  return {
    first_name: first,
    middle_name: pick(middleNames, number),
    last_name: last,
    Phone: `0813${21000000 + number * 7919}`,
    Email: `${first}.${last}${number}@surat.example`.toLowerCase(),
  };
}
