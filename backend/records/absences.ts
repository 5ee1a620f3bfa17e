import { day } from './days';

/** Days on which a person receives no leads. If `toManager` is set, a manager receives them instead. */
type Absence = {
  code: string;
  from: string;
  to: string;
  toManager: boolean;
  managerId: string;
  /** Whether a manager has entered the absence, so that the person can't end it. */
  isFixed: boolean;
};

export const createAbsences = (): Absence[] => [
  { code: '1005', from: day(-1), to: day(2), toManager: false, managerId: '', isFixed: true },
  { code: '1012', from: day(3), to: day(5), toManager: true, managerId: '7001002-3001', isFixed: true },
];

export const isAway = (absence: Absence) => absence.from <= day() && absence.to >= day();
