import { type UserDetails } from '@/core/store/auth';
import { memberOf } from '@/core/values/outsideValues';
import { asFirstOf, asText } from '@/core/values/readers';

function decodePayload(token: string): unknown {
  const payload = token.split('.')[1] ?? '';
  const bytes = atob(payload.replace(/-/g, '+').replace(/_/g, '/'));
  // Decode the bytes as UTF-8, otherwise names with accented letters would be garbled.
  const escaped = Array.from(bytes, byte => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`);
  return JSON.parse(decodeURIComponent(escaped.join('')));
}

const asFirstText = asFirstOf(asText);
const readText = (record: unknown, name: string) => asFirstText(memberOf(record, name)) ?? '';

/**
 * Returns the time between the user entering their password and the creation of the token, in milliseconds. Returns 0
 * if the token doesn't contain both times.
 */
export function ageOfSignIn(idToken: string): number {
  const claims = decodePayload(idToken);
  const [madeAt, signedInAt] = [readText(claims, 'iat'), readText(claims, 'auth_time')];
  return madeAt && signedInAt ? (Number(madeAt) - Number(signedInAt)) * 1000 : 0;
}

/** Returns the user's details from an identity token. Throws if the token can't be read. */
export function readIdToken(idToken: string): Omit<UserDetails, 'userId'> {
  const claims = decodePayload(idToken);
  // Don't throw if this claim is missing: the user then gets a message that lists the missing details.
  const roles: unknown = JSON.parse(readText(claims, 'custom:roles') || '{}');
  return {
    dealerCode: readText(roles, 'dealerCode'),
    designation: readText(roles, 'designation'),
    userType: readText(roles, 'userType'),
    lob: readText(roles, 'lob'),
    dealerName: readText(claims, 'custom:dealerName'),
    businessEmail: readText(claims, 'custom:businessEmailId'),
    fullName: readText(claims, 'custom:displayName'),
    managerCode: readText(claims, 'custom:managerCode'),
    employeeCode: readText(claims, 'custom:employeeCode'),
    userName: readText(claims, 'custom:userId') || readText(claims, 'custom:userName'),
    email: '',
    mobileNumber: '',
  };
}
