// The screens that the routes show. A browser loads all of them as one script when the first one opens.
export { ExportLeadHistory } from './ExportLeadHistory';
export { ExportLeads } from './ExportLeads';
