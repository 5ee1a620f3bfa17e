import { isPastDay } from '@/core/dates/dates';
import { type Fault } from '@/widgets/form/passes';
import { askForDay, refusePast } from '@/widgets/pickers/askForDate';

const pastDelivery = 'preBooking.finalize.errors.tentativeDeliveryDateCannotBeLessThanCurrentDate';

/** Lets the user choose the day on which the customer can expect the vehicle. */
export const askForTentativeDeliveryDate = (
  held: string | null,
  onAnswer: (day: string | null) => void,
  heading?: string,
) =>
  askForDay({
    heading,
    held,
    refuse: refusePast(pastDelivery),
    onConfirm: onAnswer,
    onClear: () => onAnswer(null),
  });

/**
 * Returns the validation error of a delivery date that has passed since it was chosen. `isPromised` tells whether the
 * form promises this date to the customer: it shows the date, and creates a new pre-booking or booking.
 */
export const faultOfPastDelivery = (isPromised: boolean, date: string | null): Fault => [
  isPromised && isPastDay(date),
  pastDelivery,
  'tentativeDeliveryDate',
];
