// What the routes show. A browser gets all of it as one script, when the first of them opens.
export { BookingDetails, PrebookingDetails } from './details/PrebookingDetails';
export { AddPrebookingFollowup } from './followup/AddPrebookingFollowup';
export { CreateDelivery, CreateInvoice } from './invoice/PostPrebooking';
export { Booking, Prebooking } from './list/Prebooking';
export { PrebookingForm } from './PrebookingForm';
export { PrebookingSetting } from './settings/PrebookingSetting';
export { CreatePrebooking } from './wizard/CreatePrebooking';
