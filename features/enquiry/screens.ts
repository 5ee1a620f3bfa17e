// The screens that the routes show. A browser loads all of them as one script when the first one opens.
export { ConsentUpdate } from './consentUpdate/ConsentUpdate';
export { CreateEnquiry } from './wizard/CreateEnquiry';
