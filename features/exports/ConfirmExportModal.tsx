import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { CheckBox } from '@/widgets/inputs/CheckBox';
import { ConfirmationModal } from '@/widgets/modals/ConfirmationModal';
import { space } from '@/widgets/theme/tokens';
import { type ExportForm } from './exportForm';

/** Asks the user to agree to handle the customers' data with care. The user has to agree again for each report. */
export function ConfirmExportModal({ form }: { form: ExportForm }) {
  const isVisible = usePart(form.section, state => state.isConfirmExportModalVisible);
  const isAccepted = usePart(form.section, state => state.isConsentAccepted);
  return (
    <ConfirmationModal
      body={
        <CheckBox
          checked={isAccepted}
          containerStyle={{ paddingVertical: space.md }}
          label={t('exportLeads.confirmationModal.consentLabel')}
          labelProps={{ variant: 'h5' }}
          setChecked={() => form.onChange('CONSENT_ACCEPTED', !isAccepted)}
          testID="export-consent"
        />
      }
      cancelText={t('exportLeads.actions.cancel')}
      closeOnBackgroundClick
      confirmText={t('exportLeads.actions.exportNow')}
      idPrefix="confirm-export"
      isVisible={isVisible}
      onCancelClick={form.onCancelConfirmExport}
      onClose={form.onCancelConfirmExport}
      onConfirmClick={() => void form.onConfirmExport()}
      title={t('exportLeads.confirmationModal.title')}
    />
  );
}
