import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { typeAndValue } from '@/core/screen/fieldReducer';
import { useScreenState } from '@/core/screen/useScreenState';
import { passes } from '@/widgets/form/passes';
import { calculateEmi, type EmiResult } from './emiCalculation';
import { stepFault } from './emiRules';
import {
  EMI_STEPS,
  type EmiInputs,
  emiReducer,
  type EmiStep,
  INPUT_STEP_COUNT,
  initialEmiInputs,
} from './emiState';

type Change = ReturnType<typeof useScreenState<EmiInputs, Parameters<typeof emiReducer>[1]>>['change'];

/**
 * Creates the actions of the loan calculator's steps. The inputs are checked only when the user goes to the next step.
 */
function wizardActions(change: Change, read: () => EmiInputs) {
  const goToIndex = (index: number) => {
    if (index in EMI_STEPS) change({ type: 'SET_STEP', value: index });
  };
  const goToStep = (step: EmiStep) => goToIndex(EMI_STEPS.indexOf(step));
  return {
    updateInput: typeAndValue(change),
    goToStep,
    goToNextStep() {
      const { stepIndex, ...loan } = read();
      const step = EMI_STEPS[stepIndex];
      const fault = step && stepFault(step, loan);
      if (passes(fault ? [[true, fault]] : [])) goToIndex(stepIndex + 1);
    },
    goToPreviousStep: () => goToIndex(read().stepIndex - 1),
    calculate: () => goToStep('overview'),
    resetCalculator: () => change({ type: 'RESET' }),
  };
}

type EmiCalculatorV2Value = EmiInputs &
  ReturnType<typeof wizardActions> & {
    result: EmiResult;
    currentStep: EmiStep;
    totalInputSteps: number;
  };

const EmiCalculatorV2Context = createContext<EmiCalculatorV2Value | null>(null);

export function EmiCalculatorV2Provider({ children }: { children: ReactNode }) {
  const [initialInputs] = useState(initialEmiInputs);
  const { state, change, read } = useScreenState(emiReducer, initialInputs);
  const [actions] = useState(() => wizardActions(change, read));
  const { vehicleCost, downPayment, durationMonths, interestRate, stepIndex } = state;
  const result = useMemo(
    () => calculateEmi({ vehicleCost, downPayment, durationMonths, interestRate }),
    [vehicleCost, downPayment, durationMonths, interestRate],
  );
  const value = useMemo(
    () => ({
      ...state,
      ...actions,
      result,
      currentStep: EMI_STEPS[stepIndex] ?? 'vehicleCost',
      totalInputSteps: INPUT_STEP_COUNT,
    }),
    [state, actions, result, stepIndex],
  );
  return <EmiCalculatorV2Context value={value}>{children}</EmiCalculatorV2Context>;
}

export function useEmiCalculatorV2(): EmiCalculatorV2Value {
  const value = useContext(EmiCalculatorV2Context);
  if (!value) throw new Error('useEmiCalculatorV2 must be used within EmiCalculatorV2Provider');
  return value;
}
