export type Designation = 'SE' | 'TL' | 'SM' | 'SALESGM' | 'CRE';

export const titles: Record<Designation, string> = {
  SE: 'Sales Executive',
  TL: 'Team Leader',
  SM: 'Showroom Manager',
  SALESGM: 'General Manager',
  CRE: 'Customer Relations',
};

type Outlet = { code: string; name: string; province: string };

export type Person = {
  code: string;
  firstName: string;
  middleName: string;
  lastName: string;
  designation: Designation;
  /** Outlets at which the person works. After the sign-in, the app shows the first one. */
  outlets: string[];
  phone: string;
  managerCode: string;
  userName: string;
  /** True if the person must choose a new password at the first sign-in */
  isNew: boolean;
};

export type Team = { outlet: string; leader: string; members: string[] };

export const lineOfBusiness = 'PC';
export const samplePassword = 'Dealora#1';

export const [jakarta, bandung] = ['7001001', '7001002'];

export const outlets: Outlet[] = [
  { code: jakarta, name: 'Karvon Nusa Raya Jakarta', province: 'DKI Jakarta' },
  { code: bandung, name: 'Karvon Nusa Raya Bandung', province: 'Jawa Barat' },
];

type Row = [code: string, name: string, designation: Designation, outlets: string[], userName?: string];

// Testers sign in as the people who have a user name in this list. Most of these people work at both outlets, so that
// testers can switch between outlets.
const rows: Row[] = [
  ['1001', 'Dewi Lestari Prameswari', 'SE', [jakarta, bandung], 'sales'],
  ['1002', 'Bagus Wirayudha', 'SE', [jakarta, bandung], 'newcomer'],
  ['1003', 'Rangga Aditama', 'SE', [jakarta]],
  ['1004', 'Sekar Ayu Maharani', 'SE', [jakarta]],
  ['1005', 'Yoga Pranata', 'SE', [jakarta]],
  ['1006', 'Intan Kusumaningrum', 'SE', [jakarta]],
  ['1007', 'Fajar Hidayatullah', 'SE', [jakarta]],
  ['1008', 'Melati Anggraini', 'SE', [jakarta]],
  ['1009', 'Galih Prasetyo Nugroho', 'SE', [bandung]],
  ['1010', 'Ratna Puspitasari', 'SE', [bandung]],
  ['1011', 'Dimas Saputro', 'SE', [bandung]],
  ['1012', 'Citra Wulandari', 'SE', [bandung]],
  ['1013', 'Arief Budiman Santosa', 'SE', [bandung]],
  ['1014', 'Laras Setyowati', 'SE', [bandung]],
  ['2001', 'Hendra Gunadi', 'TL', [jakarta, bandung], 'leader'],
  ['2002', 'Wulan Safitri', 'TL', [jakarta]],
  ['2003', 'Teguh Harsono', 'TL', [bandung]],
  ['3001', 'Kartika Widyastuti', 'SM', [jakarta, bandung], 'manager'],
  ['4001', 'Surya Adhikara', 'SALESGM', [jakarta, bandung], 'general'],
  ['9001', 'Putri Handayani', 'CRE', [jakarta], 'guest'],
];

export const createTeams = (): Team[] => [
  { outlet: jakarta, leader: '2001', members: ['1001', '1003', '1004', '1005'] },
  { outlet: jakarta, leader: '2002', members: ['1002', '1006', '1007', '1008'] },
  { outlet: bandung, leader: '2001', members: ['1001', '1009', '1010', '1011'] },
  { outlet: bandung, leader: '2003', members: ['1002', '1012', '1013', '1014'] },
];

const superior: Record<Designation, string> = {
  SE: '2001',
  TL: '3001',
  SM: '4001',
  SALESGM: '',
  CRE: '3001',
};

export const createPeople = (): Person[] =>
  rows.map(([code, name, designation, workplaces, userName]) => {
    const [firstName = '', ...others] = name.split(' ');
    const lastName = others.pop() ?? '';
    const team = createTeams().find(one => one.members.includes(code));
    return {
      code,
      firstName,
      middleName: others.join(' '),
      lastName,
      designation,
      outlets: workplaces,
      phone: `0812700${code}`,
      managerCode: team?.leader ?? superior[designation],
      userName: userName ?? `${firstName}.${lastName}`.toLowerCase(),
      isNew: userName === 'newcomer',
    };
  });

export const fullName = (person: Person) =>
  [person.firstName, person.middleName, person.lastName].filter(Boolean).join(' ');

export const email = (person: Person) => `${person.userName}@nusaraya.example`;

/**
 * Returns the id of a lead's owner. It consists of the outlet and the employee code, because people can work at several
 * outlets.
 */
export const ownerId = (outlet: string, code: string) => `${outlet}-${code}`;

export const outletName = (code: string) => outlets.find(outlet => outlet.code === code)?.name ?? code;
