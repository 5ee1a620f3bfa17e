// The screens that the routes show. A browser loads all of them as one script when the first one opens.
export { CreateEvent } from './create/CreateEvent';
export { Event } from './list/Event';
