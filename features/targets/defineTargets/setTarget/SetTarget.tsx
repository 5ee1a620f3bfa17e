import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { useDefineTargets } from '@/features/targets/defineTargets/DefineTargetProvider';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { FormPage } from '@/widgets/form/FormPage';
import { space } from '@/widgets/theme/tokens';
import { AbsoluteTarget } from './AbsoluteTarget';
import { BasicInformation } from './BasicInformation';
import { NonModalWiseAbsoluteTarget } from './NonModalWiseAbsoluteTarget';
import { PercentageTarget } from './PercentageTarget';

/** Asks for whom, when and how targets are set, and then for the targets themselves. */
export function SetTarget() {
  const { targetInformation, lists } = useDefineTargets();
  const screenType = usePart(targetInformation, state => state.screenType);
  return (
    <>
      <FormPage lists={lists} testID="set-target">
        {screenType === 'INITIAL_SCREEN' && <BasicInformation />}
        {screenType === 'NON_MODAL_WISE_ABSOLUTE_TARGET' && (
          <>
            <BasicInformation disabled />
            <NonModalWiseAbsoluteTarget />
          </>
        )}
        {screenType === 'MODAL_WISE_ABSOLUTE_TARGET' && <AbsoluteTarget />}
        {screenType === 'MODAL_WISE_PERCENTAGE_TARGET' && <PercentageTarget />}
      </FormPage>
      <Footer isFirstStep={screenType === 'INITIAL_SCREEN'} />
    </>
  );
}

function Footer({ isFirstStep }: { isFirstStep: boolean }) {
  const { onClickActions } = useDefineTargets();
  return (
    <View style={styles.footer}>
      {isFirstStep ? (
        <>
          <Button
            buttonColorVariant="white"
            buttonRounded="sm"
            fill
            onPress={() => onClickActions('CLEAR_TARGET')}
            testID="set-target-clear"
          >
            {t('common.actions.clear')}
          </Button>
          <Button
            buttonColorVariant="primaryRed"
            buttonRounded="sm"
            fill
            onPress={() => onClickActions('SET_TARGET')}
            testID="set-target-button"
          >
            {t('defineTargets.tabs.setTarget')}
          </Button>
        </>
      ) : (
        <Button
          buttonColorVariant="primaryRed"
          buttonRounded="sm"
          fill
          onPress={() => onClickActions('SUBMIT_TARGET')}
          testID="submit-targets-button"
        >
          {t('defineTargets.actions.submitTargets')}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ footer: { flexDirection: 'row', gap: space.md, padding: space.lg } });
