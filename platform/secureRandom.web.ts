export const randomBytes = (length: number): Uint8Array => crypto.getRandomValues(new Uint8Array(length));

export async function digest(text: string): Promise<string> {
  const bytes = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text));
  return btoa(String.fromCharCode(...new Uint8Array(bytes)));
}
