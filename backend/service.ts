import { type Hono } from 'hono';
import { type Faults } from './http/faults';
import { type Records } from './records/records';

/** What every service works on. Read `records` anew at each call, because a reset replaces its members. */
export type Backend = {
  records: Records;
  /** Creates the records as they are at the start. */
  createRecords: () => Records;
  faults: Faults;
  report: (line: string) => void;
};

export type Service = (backend: Backend) => Hono;
