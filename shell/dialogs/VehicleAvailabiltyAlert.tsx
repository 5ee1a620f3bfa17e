import { setSubmitTestDriveForm, setVehicleAvailabilityAlertVisible } from '@/core/store/app';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { TitledDialog } from '@/widgets/modals/TitledDialog';
import { Text } from '@/widgets/theme/Text';

const withFullStop = (sentence: string) => (sentence.endsWith('.') ? sentence : `${sentence}.`);

/**
 * Tells the user that the vehicle for a test drive isn't available. If they are filling in the test drive's
 * declaration, they may continue anyway.
 */
export function VehicleAvailabiltyAlert() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(({ app }) => app.vehicleAvailabilityAlertVisible);
  const isFollowup = useAppSelector(({ app }) => app.vehicleAvailabilityAlertType === 'followup');
  const message = useAppSelector(({ app }) => app.vehicleAvailabilityAlertData);
  const freeFrom = useAppSelector(({ app }) => app.vehicleAvailabilityTime);
  const [reason, advice] = message?.split('. ').map(sentence => sentence.trim()) ?? [];

  const close = () => dispatch(setVehicleAvailabilityAlertVisible(false));

  function goOn() {
    dispatch(setSubmitTestDriveForm(true));
    close();
  }

  const buttons = isFollowup
    ? {
        onward: {
          label: t('common.actions.viewOtherModels'),
          onPress: close,
          testID: 'view-other-models-button',
        },
      }
    : {
        back: { label: t('common.actions.no'), onPress: close, testID: 'vehicle-availability-no-button' },
        onward: {
          label: t('common.actions.yes'),
          onPress: goOn,
          testID: 'vehicle-availability-yes-button',
        },
      };

  const availableAt = (
    <Text>
      {t('common.info.availableAt')}: <Text weight="bold">{freeFrom || 'N/A'}</Text>
    </Text>
  );

  return (
    <TitledDialog
      {...buttons}
      animationType="slide"
      isVisible={isVisible}
      title={t('common.headings.vehicleAvailabilityAlertHeading')}
    >
      {!!reason && <Text>{withFullStop(reason)}</Text>}
      {!isFollowup && availableAt}
      {!!advice && <Text>{isFollowup ? withFullStop(advice) : advice}</Text>}
      {isFollowup && availableAt}
    </TitledDialog>
  );
}
