import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** The platform's secure storage, for small secrets. */
export const secureStore = {
  getItem: (key: string) => getItemAsync(key),
  setItem: (key: string, value: string) => setItemAsync(key, value),
  removeItem: (key: string) => deleteItemAsync(key),
};
