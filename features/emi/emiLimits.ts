import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { GrowthBookFallBackValues } from '@/core/settings/settingFallbacks';
import { type EmiLimits } from '@/core/settings/settingTypes';

let limits: EmiLimits | undefined;

/**
 * Returns the limits and hints of the loan calculator. They are read only when the calculator first opens, because the
 * settings arrive after the start of the app. After that, they stay the same while the app runs.
 */
export const emiLimits = (): EmiLimits =>
  (limits ??= {
    ...GrowthBookFallBackValues.EMI_CALCULATOR_CONFIGURATION,
    ...getValueFromGrowthBook('EMI_CALCULATOR_CONFIGURATION'),
  });
