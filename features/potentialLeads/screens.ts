// The screens that the routes show. A browser loads all of them as one script when the first one opens.
export { CreatePotentialLead } from './create/CreatePotentialLead';
export { PotenitalLeads } from './list/PotenitalLeads';
