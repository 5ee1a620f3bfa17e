// What the routes show. A browser gets all of it as one script, when the first of them opens.
export { CreateEvent } from './create/CreateEvent';
export { Event } from './list/Event';
