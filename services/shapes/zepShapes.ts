import { toast } from '@/core/toast';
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
// and in what a refusal (a body that reports an error) gives the caller. Each function here makes the operations of
// one such kind.

/** A refusal without its list of texts is a malformed answer. */
function requiredMessage(body: unknown): string {
  const text = firstMessage(body);
  if (text) return text;
  const bareText = serverMessage(body);
  throw new Error(typeof bareText === 'string' ? bareText : t('common.errors.somethingWrong'));
}

export const readFailure = (key: string) => `Error Fetching Data from ${key}`;
export const writeFailure = (key: string) => `Error in ${key} API`;

/** Shows the server's text itself, in an error toast. */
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

/** Answers the server's text and leaves showing it to the caller. */
export function quiet<Args extends unknown[], Body, Data>(
  request: Request<Args>,
  data: (body: Body) => Data | undefined,
) {
  return operation(request, { data, refusalText: requiredMessage });
}

/** As `quiet`, for services that may refuse without a word. */
export function quietIfAny<Args extends unknown[], Body, Data>(
  request: Request<Args>,
  data: (body: Body) => Data | undefined,
) {
  return operation(request, { data, refusalText: firstMessage });
}

/** As `quiet`, with a text of its own for a refusal without one. */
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

/** Answers a text of its own, never the server's. */
export function fixedText<Args extends unknown[], Body, Data>(
  request: Request<Args>,
  data: (body: Body) => Data | undefined,
  text = writeFailure(request.key),
  refusalData: RefusalData = 'body',
) {
  return operation(request, { data, refusalText: () => text, refusalData, fixedText: text });
}

/** As `fixedText`; a success carries the server's text. */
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

/** A body without `data` is a failure, too. */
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

/** Hands the server's texts on as they came. */
export function passThrough<Args extends unknown[], Body, Data>(
  request: Request<Args>,
  data: (body: Body) => Data | undefined,
  refusalText: (body: Body) => ServerMessage = serverMessage,
) {
  return operation(request, { data, refusalText });
}

/** A failure is its text and nothing else. */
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

/** Gives an operation's successes a text from the answer. */
export function saying<Args extends unknown[], Data, Message, Body, Text>(
  send: Operation<Args, Data, Message, Body>,
  text: (body: Body) => Text,
): Operation<Args, Data, Message | Text, Body> {
  return async (...args) => {
    const result = await send(...args);
    return result.error || !result.response ? result : { ...result, message: text(result.response.data) };
  };
}

/** Every row of the answer's list made into an option. */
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
