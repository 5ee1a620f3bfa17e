import {
  configureGrowthBookCache,
  getCachedFeatures,
  growthBookClient,
  setGrowthBookAttributesForUser,
  storeGrowthBookLocalStorage,
} from '@/core/settings/flagClient';
import { updateRemoteTranslations } from '@/i18n/i18n';
import { loadFonts } from '@/platform/fonts';

// A stalled connection must not keep the splash up.
const FLAGS_LIMIT_MS = 5000;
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
  } catch (fault) {
    console.warn(`Start-up goes on without ${step}:`, fault);
  }
}

const hasFlags = () => Boolean(growthBookClient.getPayload().encryptedFeatures);

/** Without an answer of the service, the flags of the last start apply. */
async function restoreFlags(): Promise<void> {
  if (hasFlags()) return;
  const encryptedFeatures = await getCachedFeatures();
  if (encryptedFeatures) await growthBookClient.setPayload({ encryptedFeatures });
  void awaitFlags();
}

/** An answer that comes late still counts, also for the next start. At the first one nobody can sign in without it. */
async function awaitFlags(): Promise<void> {
  await growthBookClient.refreshFeatures({ skipCache: true });
  await configureGrowthBookCache();
  if (!hasFlags()) setTimeout(() => void awaitFlags(), FLAGS_PAUSE_MS);
}

/** What the first screen needs, each step after the one before: later ones read what earlier ones set. */
export async function loadAppDatas(): Promise<void> {
  await attempt('its fonts', () => loadFonts(fonts));
  await attempt('fresh flags', () => growthBookClient.init({ timeout: FLAGS_LIMIT_MS }));
  await attempt('the flag cache', configureGrowthBookCache);
  await attempt('the flag storage', storeGrowthBookLocalStorage);
  await attempt('the last flags', restoreFlags);
  await attempt("the user's own flags", setGrowthBookAttributesForUser);
  await updateRemoteTranslations();
}
