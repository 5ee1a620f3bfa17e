import { cbc } from '@noble/ciphers/aes.js';

/** The part of the Web Crypto interface that the flag client needs: phones have none, nor have pages without https. */
export const flagCrypto = {
  importKey: async (_format: string, key: ArrayBuffer) => new Uint8Array(key),
  async decrypt({ iv }: { iv: ArrayBuffer }, key: Uint8Array, data: ArrayBuffer) {
    return cbc(key, new Uint8Array(iv)).decrypt(new Uint8Array(data));
  },
};
