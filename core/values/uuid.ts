import { randomBytes } from '@/platform/secureRandom';

/** Returns a new random UUID (version 4). */
export function uuid(): string {
  const bytes = randomBytes(16);
  const hex = Array.from(bytes, (byte, at) => {
    if (at === 6) return (byte & 0x0f) | 0x40; // the version
    if (at === 8) return (byte & 0x3f) | 0x80; // the variant
    return byte;
  }).map(byte => byte.toString(16).padStart(2, '0'));
  return hex.join('').replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}
