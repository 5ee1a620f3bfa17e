import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import {
  type ConfirmedResult,
  firstMessage,
  getZepSuccessMessage,
  isRefused,
  type ServerMessage,
  serverMessage,
  type ZepResponse,
} from '@/services/serviceResult';
import { type Operation, operation, type RefusalData } from './operation';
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
//   payloadRequired   a fixed text, also when the answer has no `data`
//     rows            … for a list that becomes options
//
// `saying` adds a text to the successes of any of them.

/** A refusal without its list of texts is a malformed answer. */
function requiredMessage(body: unknown): string {
  const text = firstMessage(body);
  if (text) return text;
  const bareText = serverMessage(body);
  throw new Error(typeof bareText === 'string' ? bareText : t('common.errors.somethingWrong'));
}

export const readFailure = (key: string) => `Error Fetching Data from ${key}`;
export const writeFailure = (key: string) => `Error in ${key} API`;

export function toasting<Args extends unknown[], Body, Data>(
  request: Request<Args>,
  data: (body: Body) => Data | undefined,
) {
  return operation(request, {
    data,
    refusalText: body => {
      const text = requiredMessage(body);
      toast.error(text);
      return text;
    },
  });
}

export function quiet<Args extends unknown[], Body, Data>(
  request: Request<Args>,
  data: (body: Body) => Data | undefined,
) {
  return operation(request, { data, refusalText: requiredMessage });
}

export function quietIfAny<Args extends unknown[], Body, Data>(
  request: Request<Args>,
  data: (body: Body) => Data | undefined,
) {
  return operation(request, { data, refusalText: firstMessage });
}

export function quietOr<Args extends unknown[], Body, Data>(
  request: Request<Args>,
  data: (body: Body) => Data | undefined,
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

export function fixedText<Args extends unknown[], Body, Data>(
  request: Request<Args>,
  data: (body: Body) => Data | undefined,
  text = writeFailure(request.key),
  refusalData: RefusalData = 'body',
) {
  return operation(request, { data, refusalText: () => text, refusalData, fixedText: text });
}

export function confirmed<Args extends unknown[], Body, Data>(
  request: Request<Args>,
  data: (body: Body) => Data | undefined,
  text?: string,
) {
  const send = fixedText(request, data, text);
  return async (...args: Args): Promise<ConfirmedResult<Data>> => {
    const result = await send(...args);
    return result.error ? result : { ...result, message: getZepSuccessMessage(result.response ?? undefined) };
  };
}

export function payloadRequired<Args extends unknown[], Payload, Data>(
  request: Request<Args>,
  data: (body: ZepResponse<Payload>) => Data | undefined,
) {
  const text = readFailure(request.key);
  return operation(request, {
    data,
    refuses: (body: ZepResponse<Payload>) => isRefused(body) || !body.data,
    refusalText: () => text,
    fixedText: text,
    needsAnswer: true,
  });
}

export function passThrough<Args extends unknown[], Body, Data>(
  request: Request<Args>,
  data: (body: Body) => Data | undefined,
  refusalText: (body: Body) => ServerMessage = serverMessage,
) {
  return operation(request, { data, refusalText });
}

export function plain<Args extends unknown[], Body, Data>(
  request: Request<Args>,
  data: (body: Body) => Data | undefined,
) {
  const send = quietIfAny(request, data);
  return async (...args: Args): ReturnType<typeof send> => {
    const result = await send(...args);
    return result.error ? { error: true, message: result.message } : result;
  };
}

export function saying<Args extends unknown[], Data, Message, Body, Text>(
  send: Operation<Args, Data, Message, Body>,
  text: (body: Body) => Text,
): Operation<Args, Data, Message | Text, Body> {
  return async (...args) => {
    const result = await send(...args);
    return result.error || !result.response ? result : { ...result, message: text(result.response.data) };
  };
}

export function rows<Args extends unknown[], Row, Item>(request: Request<Args>, toItem: (row: Row) => Item) {
  const text = readFailure(request.key);
  return operation(request, {
    data: (body: ZepResponse<Row[]>) => body.data?.map(toItem),
    refuses: body => isRefused(body) || !Array.isArray(body.data),
    refusalText: () => text,
    fixedText: text,
    needsAnswer: true,
  });
}

// Which part of an answer is `data`.

export const wholeBody = <Body>(body: Body) => body;
export const bodyData = <Data>(body: ZepResponse<Data>) => body.data;
export const firstOfData = <Row>(body: ZepResponse<Row[]>) => body.data?.[0];

/** Blanks in place of a record that was asked for would be taken for what is stored. */
function required<Row extends { _id: string }>(row: Row | undefined): Row {
  if (!row?._id) throw new Error(t('common.errors.somethingWrong'));
  return row;
}
export const bodyOfRecord = <Row extends { _id: string }>({ data }: ZepResponse<Row>) => ({
  data: required(data),
});
export const recordOfData = <Row extends { _id: string }>(body: ZepResponse<Row>) => required(body.data);
export const firstRecordOfData = <Row extends { _id: string }>(body: ZepResponse<Row[]>) =>
  required(body.data?.[0]);
