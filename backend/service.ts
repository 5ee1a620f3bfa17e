import { type Hono } from 'hono';
import { type Faults } from './http/faults';
import { type Records } from './records/records';

/** What every service works on. A reset changes the members of `records`: read them at each call. */
export type Backend = {
  records: Records;
  /** The records as they were at the start. */
  createRecords: () => Records;
  faults: Faults;
  report: (line: string) => void;
};

export type Service = (backend: Backend) => Hono;
