import {
  configureGrowthBookCache,
  getCachedFeatures,
  growthBookClient,
  setGrowthBookAttributesForUser,
  storeGrowthBookLocalStorage,
} from '@/core/settings/flagClient';
import { areSettingsKnown } from '@/core/settings/remoteSettings';
import { fetchRemoteTranslations, updateRemoteTranslations } from '@/i18n/i18n';
import { loadFonts } from '@/platform/fonts';

// Time limits, because a stalled connection must not keep the splash screen open. A restart can wait less, because it
// has the flags of the last start.
const FIRST_START_LIMIT_MS = 5000;
const RESTART_LIMIT_MS = 1000;
const FLAGS_PAUSE_MS = 3000;

const fonts = {
  KarvonPROBold: require('@/assets/fonts/KarvonPROBold.ttf'),
  KarvonPRORegular: require('@/assets/fonts/KarvonPRORegular.ttf'),
  KarvonPROHeadline: require('@/assets/fonts/KarvonPROHeadline.ttf'),
};

/**
 * Runs one step of the start. The app also works with a default font, without flags or in English, so no failed step
 * may keep it from starting.
 */
async function attempt(step: string, action: () => unknown): Promise<void> {
  try {
    await action();
  } catch (error) {
    console.warn(`Start-up goes on without ${step}:`, error);
  }
}

/** Applies the flags of the last start if the service hasn't responded. */
async function restoreFlags(): Promise<void> {
  if (areSettingsKnown()) return;
  const encryptedFeatures = await getCachedFeatures();
  if (encryptedFeatures) await growthBookClient.setPayload({ encryptedFeatures });
  void awaitFlags();
}

/**
 * Requests the flags until they are loaded, because without them nobody can sign in at the first start. A late response
 * still counts, and is stored for the next start.
 */
async function awaitFlags(): Promise<void> {
  await growthBookClient.refreshFeatures({ skipCache: true });
  await configureGrowthBookCache();
  if (!areSettingsKnown()) setTimeout(() => void awaitFlags(), FLAGS_PAUSE_MS);
}

/**
 * Applies the remote texts. If they are late, the app starts with English texts, which are replaced when the remote
 * texts arrive.
 */
async function takeTexts(remoteFile: Promise<unknown>, limit: Promise<void>): Promise<void> {
  const isLate = await Promise.race([remoteFile.then(() => false), limit.then(() => true)]);
  if (isLate) await updateRemoteTranslations(Promise.resolve(undefined));
  const update = updateRemoteTranslations(remoteFile);
  if (!isLate) await update;
}

/**
 * Loads what the first screen needs. All downloads start at once. The other steps run one after another, because later
 * ones read what earlier ones have set.
 */
export async function loadAppDatas(): Promise<void> {
  const texts = fetchRemoteTranslations();
  const fontsLoaded = attempt('its fonts', () => loadFonts(fonts));
  const timeout = (await getCachedFeatures()) ? RESTART_LIMIT_MS : FIRST_START_LIMIT_MS;
  const limit = new Promise<void>(resolve => setTimeout(resolve, timeout));
  await attempt('fresh flags', () => growthBookClient.init({ timeout }));
  await fontsLoaded;
  await attempt('the flag cache', configureGrowthBookCache);
  await attempt('the flag storage', storeGrowthBookLocalStorage);
  await attempt('the last flags', restoreFlags);
  await attempt("the user's own flags", setGrowthBookAttributesForUser);
  await takeTexts(texts, limit);
}
