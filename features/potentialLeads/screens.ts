// What the routes show. A browser gets all of it as one script, when the first of them opens.
export { CreatePotentialLead } from './create/CreatePotentialLead';
export { PotenitalLeads } from './list/PotenitalLeads';
