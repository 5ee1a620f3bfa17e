import { ctx } from 'expo-router/_ctx';

type Load = () => Promise<unknown>;

const announced: Load[] = [];

/**
 * Registers a function that loads a script ahead of time. Each route does this for its screen, and the shell for other
 * parts that aren't needed at once.
 */
export const announceScreen = (load: Load) => {
  announced.push(load);
};

/**
 * Loads the scripts of all screens ahead of time. Otherwise, a browser loads a screen's script when the screen is first
 * opened. Call this when the first screen is shown: the others then open at once, even offline.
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
