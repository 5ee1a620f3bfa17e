import { useState } from 'react';
import { usePart } from '@/core/screen/screenStore';
import { type TargetSetting } from '@/features/targets/defineTargets/createDefineTargets';
import { useDefineTargets } from '@/features/targets/defineTargets/DefineTargetProvider';
import { type TargetStep } from '@/features/targets/defineTargets/targetSteps';
import { generateInitialTargetDataForCurrentModel } from '@/features/targets/modelTargets';
import { createTargetData } from '@/features/targets/targetData';
import { TargetNumbers } from '@/features/targets/TargetNumbers';
import { t } from '@/i18n/i18n';
import { useViewChange } from '@/widgets/buttons/DoubleTapGuard';
import { Stepper } from '@/widgets/layout/Stepper';
import { ButtonSheet, ButtonSheetContent } from '@/widgets/modals/ButtonSheet';
import { TARGET_SHEET_HEIGHTS } from './TargetEntry';

/** The sheet in which the user enters the targets of all chosen models, one after the other. */
export function SetTargetAbsoluteAllModelsBottomSheetModal() {
  const screen = useDefineTargets();
  return (
    <ButtonSheet
      bottomSheetModalRef={screen.setTargetAbsoluteModelWiseForAllModelsBottomSheetRef}
      snapPoints={TARGET_SHEET_HEIGHTS}
    >
      <Steps screen={screen} />
    </ButtonSheet>
  );
}

/** Gets the screen's state as a prop, because a sheet is rendered outside of the provider. */
function Steps({ screen }: { screen: TargetSetting }) {
  const steps = usePart(screen.flow, state => state.steps);
  const currentStep = usePart(screen.flow, state => state.currentStep);
  // While the sheet closes, it still shows the last model.
  const step = steps[currentStep] ?? steps.at(-1);
  useViewChange(currentStep);
  return step && <ModelStep key={step.stepId} screen={screen} step={step} />;
}

type ModelStepProps = { screen: TargetSetting; step: TargetStep };

function ModelStep({ screen, step: { stepId, modelCode, modelValue } }: ModelStepProps) {
  const { flow, modelWiseTargetData, onClickActions } = screen;
  const [entry] = useState(
    () =>
      modelWiseTargetData.read().find(one => one.modelCode === modelCode) ??
      generateInitialTargetDataForCurrentModel(modelCode, modelValue),
  );
  const [section] = useState(() => createTargetData(entry.targetData));
  return (
    <ButtonSheetContent
      back={{
        disabled: stepId === 1,
        label: t('common.actions.back'),
        onPress: () => onClickActions('STEPPER_BACK'),
        testID: 'target-back',
      }}
      onward={{
        label: t('common.actions.next'),
        onPress: () => onClickActions('STEPPER_NEXT', { ...entry, targetData: section.read() }),
        testID: 'target-next',
      }}
      title={t('defineTargets.actions.setTargets')}
    >
      <Stepper currentStep={stepId - 1} steps={usePart(flow, state => state.steps)} />
      <TargetNumbers section={section} useBottomSheetInput />
    </ButtonSheetContent>
  );
}
