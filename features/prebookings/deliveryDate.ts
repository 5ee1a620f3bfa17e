import { formatDateTimeTimezone } from '@/core/dates/dates';
import { t } from '@/i18n/i18n';
import { askForDay } from '@/widgets/pickers/askForDate';

/** Asks when the customer may expect the vehicle. */
export const askForTentativeDeliveryDate = (
  held: string | null,
  onAnswer: (day: string | null) => void,
  options: { heading?: string; forceVisible?: boolean } = {},
) =>
  askForDay({
    ...options,
    startDate: held ?? undefined,
    refuse: day =>
      day < formatDateTimeTimezone()
        ? t('preBooking.finalize.errors.tentativeDeliveryDateCannotBeLessThanCurrentDate')
        : undefined,
    onConfirm: onAnswer,
    onClear: () => onAnswer(null),
  });
