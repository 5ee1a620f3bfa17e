import { StyleSheet } from 'react-native';
import { goBack } from '@/core/screen/goBack';
import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { DialogTitle } from '@/widgets/modals/DialogTitle';
import { DialogWindow } from '@/widgets/modals/DialogWindow';
import { space } from '@/widgets/theme/tokens';
import { type EnquiryDetailsScreen } from './createEnquiryDetails';

/** Tells sales executives that they can't see this enquiry, because it now belongs to somebody else. */
export function EnquiryDetailPreventModal({ details }: { details: EnquiryDetailsScreen }) {
  const isModalVisible = usePart(details.state, state => state.isModalVisible);
  if (!isModalVisible) return null;
  const hide = () => details.state.change({ isModalVisible: false });
  return (
    <DialogWindow
      animationType="slide"
      closeOnBackgroundClick
      containerStyle={styles.card}
      onClose={hide}
      testID="enquiry-not-own"
    >
      <DialogTitle>{t('enquiryDetails.error.enquiryNotExists')}</DialogTitle>
      <Button
        buttonColorVariant="primaryRed"
        buttonRounded="sm"
        onPress={() => {
          hide();
          goBack();
        }}
        testID="enquiry-not-own-ok"
      >
        {t('common.actions.ok')}
      </Button>
    </DialogWindow>
  );
}

const styles = StyleSheet.create({
  card: { minWidth: '50%', maxHeight: '75%', gap: space.lg, paddingHorizontal: space.lg },
});
