import { ctx } from 'expo-router/_ctx';

/**
 * A browser gets the script of a screen when the screen is first opened. Once the first one stands there is time to get
 * the others: they open at once then, also without network.
 */
export async function loadScreenScripts(): Promise<void> {
  try {
    for (const route of ctx.keys()) await ctx(route);
  } catch {
    // Opening the screen asks for its script again.
  }
}
