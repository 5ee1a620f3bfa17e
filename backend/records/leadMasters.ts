// Options in the forms for leads. Don't change their ids, because the app treats some options specially and recognises
// them by id.

export type Choice = { id: string; name: string; parts?: Choice[] };

const list = (...pairs: [id: string, name: string][]): Choice[] => pairs.map(([id, name]) => ({ id, name }));

export const leadModes = list(
  ['1666858544194', 'Dealora\u00a0APP'],
  ['1666858544195', 'Website'],
  ['1666858544196', 'Call Center'],
  ['1666858544197', 'Bulk Upload'],
);

export const leadSources: Choice[] = [
  { id: '1666929951990', name: 'Walk-In' },
  {
    id: '1663926070773',
    name: 'Website',
    parts: list(['1663926070781', 'Test Drive Form'], ['1663926070782', 'Configurator']),
  },
  {
    id: '1683870189781',
    name: 'Social Media',
    parts: list(['1683870189791', 'Video Ad'], ['1683870189792', 'Direct Message']),
  },
  { id: '1683869742320', name: 'Telemarketing' },
  { id: '1683869716245', name: 'Inbound Call' },
  { id: '1666929951992', name: 'Event' },
  { id: '1666929951994', name: 'Customer Referral' },
];

export const modes = {
  call: { id: '1668406378088', name: 'Phone Call' },
  callAndMail: { id: '1666177350732', name: 'Phone and Email' },
  showroom: { id: '1669041993473', name: 'Showroom Visit' },
  home: { id: '1666177351732', name: 'Home Visit' },
  event: { id: '1761301486825', name: 'Event' },
};

export const customerTypes = list(['1', 'Individual'], ['2', 'Corporate'], ['1737539359568', 'Fleet']);

export const professions: Choice[] = [
  { id: '1692161484601', name: 'Private Employee' },
  { id: '1692161484602', name: 'Civil Servant' },
  {
    id: '1692161484603',
    name: 'Self-Employed',
    parts: list(['1692161484621', 'Trade'], ['1692161484622', 'Services'], ['1692161484623', 'Agriculture']),
  },
  { id: '1692161484610', name: 'Other' },
];

export const purchaseReasons = list(
  ['1', 'First Family Car'],
  ['2', 'Replacing an Old Car'],
  ['3', 'Business Use'],
);
export const fleetPurchaseTypes = list(['1', 'Outright Purchase'], ['2', 'Long-Term Lease']);
export const legalForms = list(
  ['1', 'Limited Company (PT)'],
  ['2', 'Limited Partnership (CV)'],
  ['3', 'Cooperative'],
);

/** Ways to finance a vehicle */
export const financeTypes = list(
  ['1', 'Cash'],
  ['2', 'Loan'],
  ['3', 'Bank Order'],
  ['4', 'Lease'],
  ['5', 'Finance Lease'],
);
/** Ways to pay for a booking */
export const bookingPayments = list(
  ['1684131400001', 'Bank Transfer'],
  ['1684131400002', 'Credit Card'],
  ['1684131400003', 'Cash'],
);
