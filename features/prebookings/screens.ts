// The screens that the routes show. A browser loads all of them as one script when the first one opens.
export { BookingDetails, PrebookingDetails } from './details/PrebookingDetails';
export { AddPrebookingFollowup } from './followup/AddPrebookingFollowup';
export { CreateDelivery, CreateInvoice } from './invoice/PostPrebooking';
export { Booking, Prebooking } from './list/Prebooking';
export { PrebookingForm } from './PrebookingForm';
export { PrebookingSetting } from './settings/PrebookingSetting';
export { CreatePrebooking } from './wizard/CreatePrebooking';
