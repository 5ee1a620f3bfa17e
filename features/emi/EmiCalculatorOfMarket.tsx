import { isOn } from '@/core/settings/remoteSettings';
import { EmiCalculator } from './EmiCalculator';
import { EmiCalculatorV2 } from './EmiCalculatorV2';

export const EmiCalculatorOfMarket = () =>
  isOn('EMI_CALCULATOR_V2') ? <EmiCalculatorV2 /> : <EmiCalculator />;
