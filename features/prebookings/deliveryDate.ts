import { askForDay, refusePast } from '@/widgets/pickers/askForDate';

/** Lets the user choose the day on which the customer can expect the vehicle. */
export const askForTentativeDeliveryDate = (
  held: string | null,
  onAnswer: (day: string | null) => void,
  heading?: string,
) =>
  askForDay({
    heading,
    startDate: held ?? undefined,
    refuse: refusePast('preBooking.finalize.errors.tentativeDeliveryDateCannotBeLessThanCurrentDate'),
    onConfirm: onAnswer,
    onClear: () => onAnswer(null),
  });
