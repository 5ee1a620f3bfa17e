import { type ErrorInfo } from 'react';
import { reportCrash } from '@/platform/crashReports';
import { cloudWatchLogger } from './errorLog';

/** Reports why a component couldn't be rendered. The user only sees that something went wrong. */
export function reportRenderError({ name, message, stack }: Error, { componentStack }: ErrorInfo): void {
  reportCrash(Object.assign(new Error(message), { name, stack }));
  void cloudWatchLogger('OTHER_API', { name, message, stack, componentStack });
}
