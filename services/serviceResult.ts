import { type AxiosResponse } from 'axios';
import { isMalformedAnswer } from '@/core/http/malformedAnswer';
import { isOutcomeUnknown } from '@/core/http/unansweredRequests';
import { memberOf } from '@/core/values/outsideValues';
import { asFlag, isUnreadable, type Unreadable } from '@/core/values/readers';
import { t } from '@/i18n/i18n';
import { reportCrash } from '@/platform/crashReports';

/**
 * What every operation resolves to; none of them throws.
 * A read that sign-out cancelled counts as answered, without `data`.
 */
export type ServiceResult<Data = unknown, Message = string, Response = unknown> =
  | { error: false; message?: Message; data?: Data; response?: Response | null }
  | { error: true; message: Message; data?: unknown; response?: unknown };

/** One value of a result, for whoever needs it: if it can't be read, that's a failure. */
export function readableValue<Data, Value>(
  result: ServiceResult<Data>,
  valueIn: (data?: Data) => Value | Unreadable | undefined,
): ServiceResult<Value> {
  if (result.error) return result;
  const value = valueIn(result.data);
  return isUnreadable(value)
    ? { error: true, message: t('common.errors.somethingWrong') }
    : { ...result, data: value };
}

/** The result of a write whose success has a text to show, too. */
export type ConfirmedResult<Data = unknown> = ServiceResult<Data> & { message: string };

/** The servers' texts as they came. */
export type ServerMessage = string | string[] | undefined;

function textOrNothing(value: unknown): string | undefined {
  return typeof value === 'string' && value ? value : undefined;
}

function firstText(list: unknown): string | undefined {
  return Array.isArray(list) ? textOrNothing(list[0]) : undefined;
}

/** Whether a body reports an error, whatever its status was. A document comes as bare text and reports none. */
export function isRefused(body: unknown): boolean {
  const error = memberOf(body, 'error');
  return asFlag(error) ?? Boolean(error);
}

/** A body's text, or the first of several. */
export function firstMessage(body: unknown): string | undefined {
  const message = memberOf(body, 'message');
  return firstText(message) ?? textOrNothing(message);
}

/** A body's `message` as it came. */
export function serverMessage(body: unknown): ServerMessage {
  const message = memberOf(body, 'message');
  return Array.isArray(message) ? message.filter(entry => typeof entry === 'string') : textOrNothing(message);
}

/** A fault of the app's own, met in an answer that it can't read. A connection that fails counts as one for `fetch`. */
const isOwnFault = (fault: unknown): fault is Error =>
  fault instanceof Error &&
  ['TypeError', 'RangeError', 'ReferenceError'].includes(fault.name) &&
  !/fetch|network/i.test(fault.message);

/** The text to show for a caught fault: the server's own words where it sent any. */
export function formatError(fault: unknown, fallback?: string): string {
  if (isOwnFault(fault)) {
    // "Cannot read properties of null" helps nobody but those who mend it.
    reportCrash(fault);
    return t('common.errors.somethingWrong');
  }
  const body = memberOf(memberOf(fault, 'response'), 'data');
  const text = textOrNothing(body);
  const isPage = isMalformedAnswer(body); // nothing to read in a toast
  return (
    (isPage ? undefined : text) ??
    firstText(memberOf(body, 'errors')) ??
    firstMessage(body) ??
    textOrNothing(memberOf(body, 'code')) ??
    textOrNothing(memberOf(fault, 'message')) ??
    (body && !isPage ? JSON.stringify(body) : undefined) ??
    fallback ??
    t('common.errors.somethingWrong')
  );
}

/** Whether a write that failed may have been carried out all the same. */
export const mayHaveWorked = ({ error, data }: ServiceResult<unknown, ServerMessage>): boolean =>
  error && isOutcomeUnknown(data);

/** What to show of a refused write whose own text says nothing: the service's reason, if it gave one. */
export function refusalReason({ message, data }: { message: string; data?: unknown }): string {
  return (data instanceof Error ? undefined : firstMessage(data)) ?? message;
}

/** The server's text after a successful write. Documents come as bare text and have none. */
export function getZepSuccessMessage(response: Pick<AxiosResponse, 'data'> | undefined): string {
  return firstText(memberOf(response?.data, 'message')) ?? 'Success';
}

/** The one to show of the servers' texts. */
export const shownMessage = (message: ServerMessage): string =>
  [message].flat()[0] || t('common.errors.somethingWrong');

/** The same after a write that has worked, whether its service says so or not. */
export const successText = (message: ServerMessage): string => [message].flat()[0] || 'Success';

export function isCommonMastersResponseValid(body: unknown): boolean {
  return Boolean(memberOf(body, 'data'));
}
