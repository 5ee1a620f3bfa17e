import { StyleSheet, View } from 'react-native';
import { openOnce } from '@/core/screen/openOnce';
import { usePart } from '@/core/screen/screenStore';
import { Config } from '@/core/settings/config';
import { type PrebookingScreen } from '@/features/prebookings/list/prebookingSource';
import { t, type TextKey } from '@/i18n/i18n';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { Button } from '@/widgets/buttons/Button';
import { useViewChange } from '@/widgets/buttons/DoubleTapGuard';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { type Resource } from '@/widgets/resource/resource';
import { space } from '@/widgets/theme/tokens';

/** The steps of a sale after its pre-booking is confirmed. Only the latest completed step can be cancelled. */
export type SaleStep = 'BOOKING' | 'INVOICE' | 'DELIVERY';

type Step = {
  step: SaleStep;
  /** The record's status once the step is done */
  done: string;
  lockedAt: string[];
  create: TextKey;
  cancel: TextKey;
  form: 'create-booking' | 'create-invoice' | 'create-delivery';
  from: string;
  color: 'primary' | 'primaryRed';
};

const steps: Step[] = [
  {
    step: 'BOOKING',
    done: Config.BOOKED_ID,
    lockedAt: [Config.INVOICE_ID, Config.DELIVERED],
    create: 'preBookingDetails.actions.createBooking',
    cancel: 'preBookingDetails.actions.cancelBooking',
    form: 'create-booking',
    from: 'CREATE_BOOKING_FROM_PREBOOKING',
    color: 'primaryRed',
  },
  {
    step: 'INVOICE',
    done: Config.INVOICE_ID,
    lockedAt: [Config.DELIVERED],
    create: 'preBookingDetails.actions.createInvoice',
    cancel: 'preBookingDetails.actions.cancelInvoice',
    form: 'create-invoice',
    from: 'CREATE_INVOICE',
    color: 'primary',
  },
  {
    step: 'DELIVERY',
    done: Config.DELIVERED,
    lockedAt: [Config.BOOKED_ID],
    create: 'preBookingDetails.actions.createDelivery',
    cancel: 'preBookingDetails.actions.cancelDelivery',
    form: 'create-delivery',
    from: 'CREATE_DELIVERY',
    color: 'primary',
  },
];

/**
 * Tells whether the sale has reached the steps after the pre-booking: the pre-booking is confirmed, or one of these
 * steps is already done.
 */
export const hasSaleSteps = ({ status = '' }: PrebookingRecord) =>
  status === Config.PREBOOKING_CONFIRMED_ID || steps.some(({ done }) => done === status);

type PostPrebookingOptionsProps = {
  prebookingDetails: PrebookingRecord;
  /** The resource that loads `prebookingDetails` */
  resource: Resource;
  screenType: PrebookingScreen;
  onCancelClick: (step: SaleStep) => void;
};

/**
 * The buttons for the booking, the invoice and the delivery. The page of a pre-booking shows only the button for the
 * booking.
 */
export function PostPrebookingOptions({
  prebookingDetails: { _id: id, status = '' },
  resource,
  screenType,
  onCancelClick,
}: PostPrebookingOptionsProps) {
  // While the sale is loaded again, its status may be outdated: a tap on "Create Booking" would hit "Cancel Booking" if
  // the response arrived at that moment.
  const isLoading = usePart(resource, state => state.isLoading);
  const offered = screenType === 'BOOKING' ? steps : steps.slice(0, 1);
  // A new status gives the button another action. Report this change, so that the second tap of a double tap is
  // ignored.
  useViewChange(status);
  return (
    <AccordianBox testID="sale-steps" title={t('preBookingDetails.headings.postPrebookingSte')}>
      <View style={styles.steps}>
        {offered.map(({ step, done, lockedAt, create, cancel, form, from, color }) => {
          const isDone = status === done;
          const isLocked = lockedAt.includes(status);
          return (
            <Button
              buttonColorVariant={isLocked ? `${color}-disabled` : color}
              buttonRounded="sm"
              disabled={isLocked}
              isLoading={isLoading && !isLocked}
              key={step}
              onPress={() =>
                isDone
                  ? onCancelClick(step)
                  : openOnce({ pathname: `/(protectedStack)/${form}/[id]`, params: { id, from } })
              }
              testID={`sale-step-${step}`}
            >
              {t(isDone ? cancel : create)}
            </Button>
          );
        })}
      </View>
    </AccordianBox>
  );
}

const styles = StyleSheet.create({ steps: { gap: space.md, paddingVertical: space.md } });
