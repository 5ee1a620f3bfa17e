import { fieldReducer } from '@/core/screen/fieldReducer';
import { type Employee, type VehicleModel } from '@/core/store/localData';
import { type SelectionValue } from '@/core/values/selection';
import { type Month, monthOf } from '@/features/targets/months';

/** The people and the models whose target is loaded. */
export type TargetChoice = {
  employeeValue: SelectionValue<Employee> | null;
  modelValue: SelectionValue<VehicleModel> | null;
};

/** The choices of the form. A list is undefined while it is loading. */
export type MonthlyTargets = TargetChoice & {
  month: Month;
  employeeList: Employee[] | undefined;
  modelList: VehicleModel[] | undefined;
  /** Whether the targets were copied from another month */
  isCopied: boolean;
  isCopyOpen: boolean;
};

export const createInitialMonthlyTargets = (): MonthlyTargets => ({
  month: monthOf(),
  employeeValue: null,
  modelValue: null,
  employeeList: undefined,
  modelList: undefined,
  isCopied: false,
  isCopyOpen: false,
});

export const monthlyTargetsReducer = fieldReducer<MonthlyTargets>()({});
