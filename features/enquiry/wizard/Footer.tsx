import { StyleSheet } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { SummaryActions } from '@/features/enquiry/summary/SummaryActions';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { FooterButton, FormFooter } from '@/widgets/form/FormFooter';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { useCreateEnquiry } from './CreateEnquiryContext';
import { EnquiryStep } from './enquiryProgress';

/** The buttons below a wizard step, with which the user goes on or submits the enquiry. */
export function Footer() {
  const { progress, mode } = useCreateEnquiry();
  const currentStep = usePart(progress, state => state.currentStep);
  const isLast = usePart(progress, state => state.currentStep === state.steps.length - 1);
  const isFromSummary = usePart(progress, state => state.steps[state.currentStep]?.jumpToPreview);
  if (isLast) return mode === 'EDIT' ? <EditSubmitFooter /> : <SubmitFooter />;
  return isFromSummary ? (
    <JumpToPreviewFooter />
  ) : (
    <StepFooter isFirst={currentStep === EnquiryStep.PERSONAL} />
  );
}

function StepFooter({ isFirst }: { isFirst: boolean }) {
  const { mode, onStepperChange, onSaveAsDraftClick } = useCreateEnquiry();
  return (
    <FormFooter>
      {isOn('DRAFT') && mode !== 'EDIT' && (
        <Pressable
          onPress={() => void onSaveAsDraftClick()}
          style={styles.draft}
          testID="save-as-draft-button"
        >
          <Text adjustsFontSizeToFit color={lightColors.primary} numberOfLines={2} variant="h5" weight="bold">
            {t('createEnquiry.saveAsDraft.saveAsDraft')}
          </Text>
        </Pressable>
      )}
      {!isFirst && (
        <Button onPress={() => onStepperChange('DECREASE')} testID="previous-button">
          {t('common.actions.previous')}
        </Button>
      )}
      <FooterButton
        buttonColorVariant="primaryRed"
        fill
        onPress={() => onStepperChange('INCREASE')}
        testID="next-button"
      >
        {t('common.actions.next2')}
      </FooterButton>
    </FormFooter>
  );
}

function JumpToPreviewFooter() {
  const { onStepperChange } = useCreateEnquiry();
  return (
    <FormFooter>
      <FooterButton
        buttonColorVariant="primaryRed"
        fill
        onPress={() => onStepperChange('JUMP_TO_PREVIEW')}
        testID="next-button"
      >
        {t('common.actions.next2')}
      </FooterButton>
    </FormFooter>
  );
}

function SubmitFooter() {
  const { validateOnNextClick, progress, onCreateEnquiryClick } = useCreateEnquiry();
  const submit = () => {
    if (validateOnNextClick(progress.read().currentStep)) void onCreateEnquiryClick();
  };
  return (
    <FormFooter>
      <SummaryActions />
      <FooterButton buttonColorVariant="primaryRed" fill onPress={submit} testID="submit-enquiry-button">
        {t('common.actions.submitEnquiry')}
      </FooterButton>
    </FormFooter>
  );
}

function EditSubmitFooter() {
  const { onStepperChange, validateOnNextClick, editEnquiry } = useCreateEnquiry();
  const submit = () => {
    if (validateOnNextClick(EnquiryStep.VEHICLE)) void editEnquiry();
  };
  return (
    <FormFooter>
      <Button onPress={() => onStepperChange('DECREASE')} testID="back-button">
        {t('common.actions.back')}
      </Button>
      <FooterButton buttonColorVariant="primaryRed" fill onPress={submit} testID="submit-button">
        {t('common.actions.submitLowerCase')}
      </FooterButton>
    </FormFooter>
  );
}

const styles = StyleSheet.create({
  draft: { maxWidth: 100, minHeight: 44, justifyContent: 'center' },
});
