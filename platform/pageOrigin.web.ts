export const pageOrigin = globalThis.location?.origin ?? '';
