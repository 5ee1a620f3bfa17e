import { moment } from './days';
import { leadModes } from './leadMasters';
import { ownerOf } from './leads';
import { statuses } from './leadStatuses';
import { jakarta, type Person } from './people';
import { sampleCustomer } from './sampleCustomers';
import { type PotentialLeadRecord } from '@/services/zep/potentialLeads';

/** Somebody who may become a customer; nothing is planned with them yet. */
export type PotentialLead = PotentialLeadRecord & {
  potential_enquiry_id: string;
  first_name: string;
  last_name: string;
  Email: string;
  Phone: string;
  status: string;
  lead_status: string;
  converted_to_enquiry: boolean;
  submitted_on: string;
  outlet_id: string;
  owner_id: string;
  owner_name: string;
};

export const numberedPotentialLead = (number: number) => ({
  _id: `potential${number}`,
  potential_enquiry_id: `POT${String(number).padStart(5, '0')}`,
});

export const createPotentialLeads = (people: Person[]): PotentialLead[] =>
  people
    .filter(person => person.designation === 'SE' && person.outlets.includes(jakarta))
    .flatMap(person =>
      [0, 1, 2, 3].map(at => {
        const number = Number(person.code) * 4 + at;
        const status = at === 3 ? statuses.lost : statuses.undecided;
        return {
          ...numberedPotentialLead(number - 4003),
          ...sampleCustomer(number),
          ...ownerOf(jakarta, person),
          model_code: 'BYU',
          model: 'Bayu',
          lead_mode: leadModes[3]?.name,
          status: status.id,
          lead_status: status.name,
          converted_to_enquiry: at === 2,
          submitted_on: moment(-at * 3, '00:05'),
          outlet_id: jakarta,
        };
      }),
    );
