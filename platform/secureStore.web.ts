/** Stores nothing, because a browser has no storage that is safe enough for a password. */
export const secureStore = {
  getItem: async (_key: string): Promise<string | null> => null,
  setItem: async (_key: string, _value: string) => {},
  removeItem: async (_key: string) => {},
};
