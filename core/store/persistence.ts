import { createAction, type Store } from '@reduxjs/toolkit';
import { encryptedStorage } from '@/core/storage';
import { onAppHidden } from '@/platform/appHidden';

const persistedSlices = ['auth', 'localData', 'sendBrochureModal', 'dashboardScreen'] as const;
type PersistedSlice = (typeof persistedSlices)[number];

/** Carries the slices as the last run left them. */
export const slicesRestored = createAction<Record<string, object>>('persistence/restored');

/** The catalogue makes the stored text large: changes in quick succession are written as one. */
const PAUSE_BETWEEN_WRITES = 1000;

const storageKey = (slice: PersistedSlice) => `root.${slice}`;

async function readSlice(slice: PersistedSlice): Promise<object | undefined> {
  try {
    const stored = await encryptedStorage.getItem(storageKey(slice));
    return typeof stored === 'object' && stored !== null ? stored : undefined;
  } catch {
    // What can't be read must not keep the app from starting.
    return undefined;
  }
}

/** Restores the persisted slices and from then on writes each one again when it has changed. */
export function persistStore(store: Store<Record<PersistedSlice, object>>) {
  const saved = { ...store.getState() };
  const listeners = new Set<() => void>();
  let isRestored = false;
  let writing = Promise.resolve();
  let lastWrite = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function restore() {
    const stored = await Promise.all(persistedSlices.map(readSlice));
    const found: Record<string, object> = {};
    persistedSlices.forEach((slice, index) => {
      // What an early action has changed is newer than what is stored.
      if (stored[index] && store.getState()[slice] === saved[slice]) found[slice] = stored[index];
    });
    store.dispatch(slicesRestored(found));
    for (const slice of persistedSlices) if (found[slice]) saved[slice] = store.getState()[slice];

    isRestored = true;
    store.subscribe(writeSoon);
    onAppHidden(flush);
    writeSoon();
    listeners.forEach(listener => listener());
  }

  const changedSlices = () => persistedSlices.filter(slice => store.getState()[slice] !== saved[slice]);

  async function writeChanges() {
    for (const slice of changedSlices()) {
      const state = store.getState()[slice];
      try {
        await encryptedStorage.setItem(storageKey(slice), state);
        saved[slice] = state;
      } catch {
        // Counts as changed still, so the next write takes it along.
      }
    }
    lastWrite = Date.now();
  }

  function writeSoon() {
    if (timer || changedSlices().length === 0) return;
    timer = setTimeout(flush, Math.max(0, lastWrite + PAUSE_BETWEEN_WRITES - Date.now()));
  }

  /** Writes at once whatever has changed. */
  function flush() {
    clearTimeout(timer);
    timer = undefined;
    writing = writing.then(writeChanges);
    return writing;
  }

  return {
    restored: restore(),
    isRestored: () => isRestored,
    /** Tells when the restore is complete. */
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    flush,
  };
}
