import { type Context } from 'hono';
import { refuse } from './refusal';

/** Body or query of a request. Each field is checked when it is read, because requests can contain anything. */
export type Fields = Record<string, unknown>;

export const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Reads the JSON body. A missing body counts as empty, because the app sends none with some operations. */
export async function readBody(c: Context): Promise<Fields> {
  const body = await c.req.text();
  if (body === '') return {};
  try {
    const parsed: unknown = JSON.parse(body);
    if (isFields(parsed)) return parsed;
  } catch {
    // Ignore the error here. Invalid JSON is refused below, like any other body that isn't a JSON object.
  }
  return refuse(400, 'The body must be a JSON record');
}

const missing = (value: unknown) => value === undefined || value === null || value === '';

export function optionalText(fields: Fields, name: string): string {
  const value = fields[name];
  if (missing(value)) return '';
  return typeof value === 'string' || typeof value === 'number'
    ? String(value)
    : refuse(400, `"${name}" must be a text`);
}

export function text(fields: Fields, name: string): string {
  return optionalText(fields, name) || refuse(400, `"${name}" is missing`);
}

export function optionalNumber(fields: Fields, name: string): number | undefined {
  const value = fields[name];
  if (missing(value)) return undefined;
  const number = typeof value === 'number' || typeof value === 'string' ? Number(value) : NaN;
  return Number.isFinite(number) ? number : refuse(400, `"${name}" must be a number`);
}

export function number(fields: Fields, name: string): number {
  return optionalNumber(fields, name) ?? refuse(400, `"${name}" is missing`);
}

/**
 * Reads a list of ids or codes as texts. The request may contain a single value instead of a list, and numbers instead
 * of texts.
 */
export function texts(fields: Fields, name: string): string[] {
  const value = fields[name];
  if (missing(value)) return [];
  const list: unknown[] = Array.isArray(value) ? value : [value];
  return list.map(item =>
    typeof item === 'string' || typeof item === 'number'
      ? String(item)
      : refuse(400, `"${name}" must hold texts`),
  );
}

export function record(fields: Fields, name: string): Fields {
  const value = fields[name];
  return isFields(value) ? value : refuse(400, `"${name}" must be a record`);
}

/** Reads a local time in the format "YYYY-MM-DDTHH:mm:ss.000Z". Returns "" if it is missing. */
export function optionalMoment(fields: Fields, name: string): string {
  const moment = optionalText(fields, name);
  if (moment !== '' && !/^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}:\d{2}\.000Z$/.test(moment)) {
    refuse(400, `"${name}" must be a time "YYYY-MM-DDTHH:mm:ss.000Z"`);
  }
  return moment;
}

/** Reads a day in the format "YYYY-MM-DD". Returns "" if it is missing. */
export function optionalDay(fields: Fields, name: string): string {
  const day = optionalText(fields, name);
  if (day !== '' && !/^\d{4}-\d{2}-\d{2}$/.test(day)) refuse(400, `"${name}" must be a day "YYYY-MM-DD"`);
  return day;
}
