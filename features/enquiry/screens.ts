// What the routes show. A browser gets all of it as one script, when the first of them opens.
export { ConsentUpdate } from './consentUpdate/ConsentUpdate';
export { CreateEnquiry } from './wizard/CreateEnquiry';
