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

// A stalled connection must not keep the splash up. Who has the flags of the last start can do without fresh ones.
const FIRST_START_LIMIT_MS = 5000;
const RESTART_LIMIT_MS = 1000;
const FLAGS_PAUSE_MS = 3000;

const fonts = {
  KarvonPROBold: require('@/assets/fonts/KarvonPROBold.ttf'),
  KarvonPRORegular: require('@/assets/fonts/KarvonPRORegular.ttf'),
  KarvonPROHeadline: require('@/assets/fonts/KarvonPROHeadline.ttf'),
};

/** With a default font, without flags or in English the app still works: no step may keep it from starting. */
async function attempt(step: string, action: () => unknown): Promise<void> {
  try {
    await action();
  } catch (error) {
    console.warn(`Start-up goes on without ${step}:`, error);
  }
}

/** Without an answer of the service, the flags of the last start apply. */
async function restoreFlags(): Promise<void> {
  if (areSettingsKnown()) return;
  const encryptedFeatures = await getCachedFeatures();
  if (encryptedFeatures) await growthBookClient.setPayload({ encryptedFeatures });
  void awaitFlags();
}

/** An answer that comes late still counts, also for the next start. At the first one nobody can sign in without it. */
async function awaitFlags(): Promise<void> {
  await growthBookClient.refreshFeatures({ skipCache: true });
  await configureGrowthBookCache();
  if (!areSettingsKnown()) setTimeout(() => void awaitFlags(), FLAGS_PAUSE_MS);
}

/** Takes over the texts that have been asked for. Late ones replace the English texts that the app starts with. */
async function takeTexts(remoteFile: Promise<unknown>, limit: Promise<void>): Promise<void> {
  const isLate = await Promise.race([remoteFile.then(() => false), limit.then(() => true)]);
  if (isLate) await updateRemoteTranslations(Promise.resolve(undefined));
  const update = updateRemoteTranslations(remoteFile);
  if (!isLate) await update;
}

/**
 * What the first screen needs. All that is fetched is asked for at once; otherwise each step comes after the one before,
 * since later ones read what earlier ones set.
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
