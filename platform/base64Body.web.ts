import { decodeBase64 } from './base64';

export const base64Body = (base64: string): ArrayBuffer => decodeBase64(base64).buffer;
