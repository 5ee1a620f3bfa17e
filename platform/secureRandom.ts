import * as Crypto from 'expo-crypto';

export const randomBytes = (length: number): Uint8Array => Crypto.getRandomBytes(length);

/** Returns the SHA-256 digest as Base64 text. */
export const digest = (text: string): Promise<string> =>
  Crypto.digestStringAsync(Crypto.CryptoDigestAlgorithm.SHA256, text, {
    encoding: Crypto.CryptoEncoding.BASE64,
  });
