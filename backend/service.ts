import { type Hono } from 'hono';
import { type Faults } from './http/faults';
import { type Records } from './records/records';

/** What all services share. Read the members of `records` anew at each call, because a reset replaces them. */
export type Backend = {
  records: Records;
  /** Creates new sample records, for a reset. */
  createRecords: () => Records;
  faults: Faults;
  report: (line: string) => void;
};

export type Service = (backend: Backend) => Hono;
