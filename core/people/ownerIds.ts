import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { type Outlet } from '@/core/store/auth';
import { store } from '@/core/store/store';

// An owner id is a single text: the outlet's id, a separator and the employee code.

export function concatenateOutletAndUserName(outletId: string, employeeCode: string): string {
  return `${outletId}${getValueFromGrowthBook('DEALER_SEPARATOR')}${employeeCode}`;
}

export function concatenateOutletWithUserNameList(
  outletId: string,
  employeeCodes: readonly string[],
): string[] {
  return employeeCodes.map(employeeCode => concatenateOutletAndUserName(outletId, employeeCode));
}

/** Returns the owner id of an employee at an outlet. Default: the signed-in user at the current outlet. */
export function generateDynamicUserId(
  outlet: Outlet | undefined = store.getState().auth.currentOutlet,
  userId: string = store.getState().auth.userDetails.userId,
): string {
  return concatenateOutletAndUserName(outlet?._id ?? '', partsOf(userId)[1]);
}

/** Splits an owner id into outlet id and employee code. Default: the signed-in user's owner id. */
export function splitOwnerAndOutletId(
  ownerId: string | null | undefined,
  part: 'USERNAME' | 'DEALER_NAME',
): string;
export function splitOwnerAndOutletId(ownerId?: string | null): [outletId: string, employeeCode: string];
export function splitOwnerAndOutletId(ownerId?: string | null, part?: 'USERNAME' | 'DEALER_NAME') {
  const [outletId, employeeCode] = partsOf(ownerId ?? generateDynamicUserId());
  if (part === 'USERNAME') return employeeCode;
  return part === 'DEALER_NAME' ? outletId : [outletId, employeeCode];
}

function partsOf(ownerId: string): [string, string] {
  const separator = getValueFromGrowthBook('DEALER_SEPARATOR');
  if (separator === '-') {
    // Outlet ids may contain dashes, employee codes can't. So split at the last dash.
    const at = ownerId.lastIndexOf('-');
    return [ownerId.slice(0, Math.max(at, 0)), ownerId.slice(at + 1)];
  }
  const [outletId = '', employeeCode = ''] = ownerId.split(separator);
  return [outletId, employeeCode];
}
