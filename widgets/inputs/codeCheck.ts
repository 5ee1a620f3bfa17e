import { mayHaveWorked, type ServiceResult } from '@/services/serviceResult';

/** Tells whether a one-time code is right, and shows why it isn't. Returns undefined if no response has come. */
export type CheckCode = (code: string) => Promise<boolean | undefined>;

/** Turns the service's response into the result of a `CheckCode`. */
export const isRightCode = (result: ServiceResult): boolean | undefined =>
  mayHaveWorked(result) ? undefined : !result.error;
