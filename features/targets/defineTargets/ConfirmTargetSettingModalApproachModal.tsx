import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { ConfirmationModal } from '@/widgets/modals/ConfirmationModal';
import { useDefineTargets } from './DefineTargetProvider';

/**
 * Asks the user to confirm how the month's targets are set (by model or for all models together), because this can't be
 * changed later.
 */
export function ConfirmTargetSettingModalApproachModal() {
  const { flow, onClickActions } = useDefineTargets();
  const cancel = () => onClickActions('CANCEL_TARGET_SETTING_APPROACH');
  return (
    <ConfirmationModal
      cancelText={t('defineTargets.modals.confirmApproach.cancelText')}
      closeOnBackgroundClick
      confirmText={t('defineTargets.modals.confirmApproach.confirmText')}
      isVisible={usePart(flow, state => state.confirmTargetSettingModalApproach)}
      message={t('defineTargets.modals.confirmApproach.confirmMessage')}
      onCancelClick={cancel}
      onClose={cancel}
      onConfirmClick={() => onClickActions('CONFIRM_TARGET_SETTING_APPROACH')}
      title={t('defineTargets.modals.confirmApproach.title')}
    />
  );
}
