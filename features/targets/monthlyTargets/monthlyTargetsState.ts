import { fieldReducer } from '@/core/screen/fieldReducer';
import { type Employee, type VehicleModel } from '@/core/store/localData';
import { type SelectionValue } from '@/core/values/selection';
import { type Month, monthOf } from '@/features/targets/months';

/** Whose target is read, and for which models. */
export type TargetChoice = {
  employeeValue: SelectionValue<Employee> | null;
  modelValue: SelectionValue<VehicleModel> | null;
};

/** A list is undefined while it is on its way. */
export type MonthlyTargets = TargetChoice & {
  month: Month;
  employeeList: Employee[] | undefined;
  modelList: VehicleModel[] | undefined;
  /** The targets are those of another month. */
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
