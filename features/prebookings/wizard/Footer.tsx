import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { space } from '@/widgets/theme/tokens';
import { useCreatePrebooking } from './CreatePrebookingContext';

/** The buttons below each step: save as draft, previous, and next or submit. */
export function Footer() {
  const { entry, progress, onStepperChange } = useCreatePrebooking();
  const isFirst = usePart(progress, state => state.currentStep === 0);
  const isLast = usePart(progress, state => state.currentStep === state.steps.length - 1);
  return (
    <View style={styles.footer}>
      {isOn('DRAFT') && !entry.isBooking && !entry.isEdit && <SaveAsDraft />}
      {!isFirst && (
        <Button
          buttonColorVariant="white-blue-border"
          fill
          onPress={() => onStepperChange('DECREASE')}
          testID="prebooking-previous-button"
        >
          {t('common.actions.previous')}
        </Button>
      )}
      <Button
        buttonColorVariant="primaryRed"
        fill
        isLoading={usePart(progress, state => state.isHeldUp)}
        onPress={() => onStepperChange('INCREASE')}
        testID="prebooking-next-button"
      >
        {isLast ? t('common.actions.submit') : t('common.actions.next2')}
      </Button>
    </View>
  );
}

function SaveAsDraft() {
  const { onSaveAsDraftClick } = useCreatePrebooking();
  return (
    <Button
      buttonColorVariant="white-blue-border"
      onPress={() => void onSaveAsDraftClick()}
      // The usual padding would leave too little room for the other buttons on a narrow phone.
      style={styles.draft}
      testID="create-prebooking-save-draft-button"
    >
      {t('createEnquiry.saveAsDraft.saveAsDraft')}
    </Button>
  );
}

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', padding: space.lg, gap: space.md },
  draft: { paddingHorizontal: space.md },
});
