import { isPrebookingFieldRequired } from '@/core/settings/remoteSettings';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { t } from '@/i18n/i18n';
import { DateField } from '@/widgets/form/DateField';

/** The field for the day on which the customer can expect the vehicle. All steps that show it share the same date. */
export function TentativeDeliveryDate({ testID }: { testID: string }) {
  const { followupInformation, onFollowupInformationChange, onTentativeDeliveryDateClick } =
    useCreatePrebooking();
  return (
    <DateField
      label={t('preBooking.finalize.placeholders.tentativeDeliveryDate')}
      mandatory={isPrebookingFieldRequired('TENTATIVE_DELIVERY_DATE')}
      name="tentativeDeliveryDate"
      onChange={onFollowupInformationChange}
      onPress={onTentativeDeliveryDateClick}
      section={followupInformation}
      testID={testID}
    />
  );
}
