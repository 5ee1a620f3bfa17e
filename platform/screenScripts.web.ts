import { ctx } from 'expo-router/_ctx';

type Load = () => Promise<unknown>;

const announced: Load[] = [];

/** Each route tells here how its screen is loaded, and the shell what else can wait. */
export const announceScreen = (load: Load) => {
  announced.push(load);
};

/**
 * A browser gets the script of a screen when the screen is first opened. Once the first one stands there is time to get
 * the others: they open at once then, also without network.
 */
export async function loadScreenScripts(): Promise<void> {
  const routes = ctx.keys();
  const tabs = routes.filter(route => route.includes('/(tabs)/')); // opened first, too
  for (const route of [...tabs, ...routes]) ctx(route);
  try {
    for (const load of announced) await load();
  } catch {
    // Opening the screen asks for its script again.
  }
}
