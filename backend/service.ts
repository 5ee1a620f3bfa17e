import { type Hono } from 'hono';
import { type Faults } from './http/faults';
import { type Records } from './records/records';

/**
 * What all services share. Don't keep a member of `records` in a variable between requests, because a reset replaces
 * it.
 */
export type Backend = {
  records: Records;
  /** Creates new sample records, for a reset. */
  createRecords: () => Records;
  faults: Faults;
  report: (line: string) => void;
};

export type Service = (backend: Backend) => Hono;
