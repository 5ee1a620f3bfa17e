import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { GrowthBookFallBackValues } from '@/core/settings/settingFallbacks';
import { type EmiLimits } from '@/core/settings/settingTypes';

let limits: EmiLimits | undefined;

/**
 * What the calculator accepts and hints at. It is read when the calculator first opens, since the settings arrive after
 * the start, and then holds as long as the app runs.
 */
export const emiLimits = (): EmiLimits =>
  (limits ??= {
    ...GrowthBookFallBackValues.EMI_CALCULATOR_CONFIGURATION,
    ...getValueFromGrowthBook('EMI_CALCULATOR_CONFIGURATION'),
  });
