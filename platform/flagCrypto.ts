import { cbc } from '@noble/ciphers/aes.js';

/**
 * The part of the Web Crypto API that the flag client needs. Phones don't have this API, nor do pages without HTTPS.
 */
export const flagCrypto = {
  importKey: async (_format: string, key: ArrayBuffer) => new Uint8Array(key),
  async decrypt({ iv }: { iv: ArrayBuffer }, key: Uint8Array, data: ArrayBuffer) {
    return cbc(key, new Uint8Array(iv)).decrypt(new Uint8Array(data));
  },
};
