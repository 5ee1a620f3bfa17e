import { toast } from '@/core/screen/toast';
import { memberOf } from '@/core/values/outsideValues';
import {
  asFirstOf,
  asListOf,
  asReceived,
  isUnreadable,
  orEmpty,
  orUnreadable,
  type Reader,
} from '@/core/values/readers';
import { t } from '@/i18n/i18n';
import {
  type ConfirmedResult,
  firstMessage,
  getZepSuccessMessage,
  isRefused,
  type ServerMessage,
  serverMessage,
} from '@/services/serviceResult';
import { mustAnswer, type Operation, operation, type RefusalData } from './operation';
import { type Request } from './requests';

// The operations of the enquiry and follow-up services differ in address, body and which part of the answer counts,
// and in the text that the caller gets with a refusal (a body that reports an error). Each function here makes the
// operations of one kind:
//
//   toasting          the server's text, which the user has already seen in an error toast
//   quiet             the server's text, for the caller to show
//     quietIfAny      … or none, from services that may refuse without a word
//     quietOr         … or else a text of the operation's own
//     plain           … or none, and nothing else of the answer
//   passThrough       all of the server's texts
//   fixedText         a text of the operation's own
//     confirmed       … and with a success the server's
//   payloadRequired   a fixed text, also when the answer has no record that could be meant; a list may be empty
//     rows            … for a list that becomes options
//
// `saying` adds a text to the successes of any of them.

const requiredMessage = (body: unknown) => firstMessage(body) ?? t('common.errors.somethingWrong');

export const readFailure = (key: string) => `Error Fetching Data from ${key}`;
export const writeFailure = (key: string) => `Error in ${key} API`;

export function toasting<Args extends unknown[], Data>(request: Request<Args>, data: Reader<Data>) {
  return operation(request, {
    data,
    refusalText: body => {
      const text = requiredMessage(body);
      toast.error(text, { isAside: true });
      return text;
    },
  });
}

export function quiet<Args extends unknown[], Data>(request: Request<Args>, data: Reader<Data>) {
  return operation(request, { data, refusalText: requiredMessage });
}

export function quietIfAny<Args extends unknown[], Data>(request: Request<Args>, data: Reader<Data>) {
  return operation(request, { data, refusalText: firstMessage });
}

export function quietOr<Args extends unknown[], Data>(
  request: Request<Args>,
  data: Reader<Data>,
  fixedText: string,
  refusalData?: 'body',
) {
  return operation(request, {
    data,
    refusalText: body => firstMessage(body) ?? fixedText,
    refusalData,
    fixedText,
  });
}

export function fixedText<Args extends unknown[], Data>(
  request: Request<Args>,
  data: Reader<Data>,
  text = writeFailure(request.key),
  refusalData: RefusalData = 'body',
) {
  return operation(request, { data, refusalText: () => text, refusalData, fixedText: text });
}

export function confirmed<Args extends unknown[], Data>(
  request: Request<Args>,
  data: Reader<Data>,
  text?: string,
) {
  const send = fixedText(request, data, text);
  return async (...args: Args): Promise<ConfirmedResult<Data>> => {
    const result = await send(...args);
    return result.error ? result : { ...result, message: getZepSuccessMessage(result.response ?? undefined) };
  };
}

export function payloadRequired<Args extends unknown[], Data>(request: Request<Args>, data: Reader<Data>) {
  return mustAnswer(request, readFailure(request.key), {
    data,
    refuses: body => isRefused(body) || (!memberOf(body, 'data') && data(body) === undefined),
  });
}

export function passThrough<Args extends unknown[], Data>(
  request: Request<Args>,
  data: Reader<Data>,
  refusalText: (body: unknown) => ServerMessage = serverMessage,
) {
  return operation(request, { data, refusalText });
}

export function plain<Args extends unknown[], Data>(request: Request<Args>, data: Reader<Data>) {
  const send = quietIfAny(request, data);
  return async (...args: Args): ReturnType<typeof send> => {
    const result = await send(...args);
    return result.error ? { error: true, message: result.message } : result;
  };
}

export function saying<Args extends unknown[], Data, Message, Text>(
  send: Operation<Args, Data, Message>,
  text: (body: unknown) => Text,
): Operation<Args, Data, Message | Text> {
  return async (...args) => {
    const result = await send(...args);
    return result.error || !result.response ? result : { ...result, message: text(result.response.data) };
  };
}

export function rows<Args extends unknown[], Item>(request: Request<Args>, asItem: Reader<Item>) {
  return mustAnswer(request, readFailure(request.key), {
    data: inData(asListOf(asItem)),
    refuses: body => isRefused(body) || !Array.isArray(memberOf(body, 'data')),
  });
}

// Which part of an answer is `data`, and what it is meant to be.

/** Status 200 may come without a body. */
export const inBody = orEmpty;
export const inData =
  <Data>(asData: Reader<Data>): Reader<Data> =>
  body =>
    asData(memberOf(body, 'data'));
export const firstInData = <Data>(asData: Reader<Data>): Reader<Data> => inData(asFirstOf(asData));

// As it came, which is all that most writes need.
export const wholeBody = asReceived;
export const bodyData = inData(asReceived);

/** Blanks in place of a record that was asked for would be taken for what is stored. */
export const required =
  <Data>(find: (body: unknown) => Data | undefined) =>
  (body: unknown): Data => {
    const record = find(body);
    if (record === undefined) throw new Error(t('enquiryDetails.error.notFound'));
    return record;
  };
export const recordInData = <Data>(asData: Reader<Data>) => required(inData(asData));
export const firstRecordInData = <Data>(asData: Reader<Data>) => required(firstInData(asData));

/**
 * For a record that is used or saved as a whole: a value that can't be read fails the operation. Where the rest is of use
 * without it, take `orUnreadable`.
 */
export const mustBeRead =
  <Value>(asValue: Reader<Value>): Reader<Value> =>
  given => {
    const value = orUnreadable(asValue)(given);
    if (isUnreadable(value)) throw new Error(t('common.errors.somethingWrong'));
    return value;
  };
