/** A browser has no storage that is safe enough for a password: nothing is kept. */
export const secureStore = {
  getItem: async (_key: string): Promise<string | null> => null,
  setItem: async (_key: string, _value: string) => {},
  removeItem: async (_key: string) => {},
};
