import { isTeamLead } from '@/core/people/people';
import { isOn } from '@/core/settings/remoteSettings';
import { getValueFrmMultiSelectList, idOf } from '@/core/values/selection';
import { forEachMeasure, type TargetData } from '@/features/targets/measures';
import { type Month, yearMonth } from '@/features/targets/months';
import { type TargetQuery, type TargetSubmitPayload } from '@/services/zep/targets';
import { passes } from '@/widgets/form/passes';
import { type MonthlyTargets, type TargetChoice } from './monthlyTargetsState';

export const setsModels = () => isOn('MODEL_WISE_TARGET');

/** Tells whether the people and, where needed, the models are chosen. If not, it shows the first error. */
export const validateForm = ({ employeeValue, modelValue }: TargetChoice) =>
  passes([
    [
      !idOf(employeeValue),
      isTeamLead()
        ? 'defineTargets.errors.selectsalesExecutive'
        : 'defineTargets.errors.selectteamLeadAndSaleExecutive',
      'employeeValue',
    ],
    [setsModels() && !idOf(modelValue), 'defineTargets.errors.selectModel', 'modelValue'],
  ]);

export const generateGetTargetPayload = (
  { employeeValue, modelValue }: TargetChoice,
  month: Month,
): TargetQuery => ({
  year_month: yearMonth(month),
  model_code: getValueFrmMultiSelectList(modelValue, '_id'),
  user_id: getValueFrmMultiSelectList(employeeValue, '_id'),
});

/**
 * Returns the request that saves one target for all chosen people and models. Measures that are switched off are sent,
 * too.
 */
export const generatePaylodForAddTargets = (
  { month, employeeValue, modelValue }: MonthlyTargets,
  targetData: TargetData,
): TargetSubmitPayload => ({
  year_month: yearMonth(month),
  target: forEachMeasure('wireField', ({ dataKey }) => Number(targetData[dataKey]) || 0),
  ...(setsModels() && {
    model_code: getValueFrmMultiSelectList(modelValue, '_id'),
    model: getValueFrmMultiSelectList(modelValue, 'value'),
  }),
  user_id: getValueFrmMultiSelectList(employeeValue, '_id'),
  designation_code: getValueFrmMultiSelectList(employeeValue, 'designation').map(code => code ?? ''),
});
