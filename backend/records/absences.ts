import { day } from './days';

/** Days on which an employee gets no new leads. If `toManager` is true, the manager in `managerId` gets these leads. */
type Absence = {
  code: string;
  from: string;
  to: string;
  toManager: boolean;
  managerId: string;
  /** True if a manager has entered the absence. The employee then can't end it. */
  isFixed: boolean;
};

export const createAbsences = (): Absence[] => [
  { code: '1005', from: day(-1), to: day(2), toManager: false, managerId: '', isFixed: true },
  { code: '1012', from: day(3), to: day(5), toManager: true, managerId: '7001002-3001', isFixed: true },
];

export const isAway = (absence: Absence) => absence.from <= day() && absence.to >= day();
