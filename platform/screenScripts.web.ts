import { ctx } from 'expo-router/_ctx';

type Load = () => Promise<unknown>;

const announced: Load[] = [];

/**
 * Registers a function that loads a script, for `loadScreenScripts` to call. Used for each screen, and for other parts
 * that are loaded only when they are needed, such as the date pickers.
 */
export const announceScreen = (load: Load) => {
  announced.push(load);
};

/**
 * Loads the scripts of all screens in advance, so that each screen opens at once, even offline. Call this only after
 * the first screen is shown, otherwise the downloads would delay that screen.
 */
export async function loadScreenScripts(): Promise<void> {
  const routes = ctx.keys();
  const tabs = routes.filter(route => route.includes('/(tabs)/')); // loaded first, because they are also opened first
  for (const route of [...tabs, ...routes]) ctx(route);
  try {
    for (const load of announced) await load();
  } catch {
    // Ignore the failure: opening a screen requests its script again.
  }
}
