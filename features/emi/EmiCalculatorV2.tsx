import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useViewChange } from '@/widgets/buttons/DoubleTapGuard';
import { TopHeaderV2 } from '@/widgets/layout/TopHeaderV2';
import { useHiddenHeader } from '@/widgets/layout/useHiddenHeader';
import { lightColors } from '@/widgets/theme/theme';
import { EmiCalculatorV2Provider, useEmiCalculatorV2 } from './EmiCalculatorV2Provider';
import { EmiOverview } from './EmiOverview';
import { StepDownPayment, StepVehicleCost } from './steps/AmountSteps';
import { StepDuration, StepInterestRate } from './steps/RangeSteps';

/** The newer loan calculator: one question at a time, then the costs of the loan. */
export function EmiCalculatorV2() {
  useHiddenHeader();
  return (
    <EmiCalculatorV2Provider>
      <EmiCalculatorV2Content />
    </EmiCalculatorV2Provider>
  );
}

const steps = {
  vehicleCost: { Step: StepVehicleCost, color: lightColors.white },
  downPayment: { Step: StepDownPayment, color: lightColors.lightBlue },
  duration: { Step: StepDuration, color: lightColors.lightBlue },
  interestRate: { Step: StepInterestRate, color: lightColors.lightPrimaryRed },
  overview: { Step: EmiOverview, color: lightColors.white },
};

function EmiCalculatorV2Content() {
  const { currentStep } = useEmiCalculatorV2();
  useViewChange(currentStep);
  const { top, bottom, left, right } = useSafeAreaInsets();
  const { Step, color: backgroundColor } = steps[currentStep];
  // Each step has its own background colour, which also fills the area behind the system bars. The padding keeps the
  // content out of this area.
  const clear = { paddingTop: top, paddingBottom: bottom, paddingLeft: left, paddingRight: right };
  return (
    <View style={[styles.page, clear, { backgroundColor }]} testID="emi-calculator">
      <TopHeaderV2
        customContainerStyle={{ backgroundColor }}
        routeName="emi-calculator"
        showBackButton
        showPageTitle
      />
      <Step />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
