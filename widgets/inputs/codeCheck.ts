import { mayHaveWorked, type ServiceResult } from '@/services/serviceResult';

/** Tells whether a one-time code is right, and shows why it isn't. Without an answer that stays open. */
export type CheckCode = (code: string) => Promise<boolean | undefined>;

/** What such a check has shown. */
export const isRightCode = (result: ServiceResult): boolean | undefined =>
  mayHaveWorked(result) ? undefined : !result.error;
