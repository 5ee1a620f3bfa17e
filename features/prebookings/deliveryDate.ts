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
 * Returns the validation error of a delivery date that has passed since it was chosen. Only forms for new pre-bookings
 * and bookings require a later date, and only if they show it.
 */
export const faultOfPastDelivery = (isShownInNew: boolean, date: string | null): Fault => [
  isShownInNew && isPastDay(date),
  pastDelivery,
  'tentativeDeliveryDate',
];
