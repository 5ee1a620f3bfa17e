import { createAction, type Store } from '@reduxjs/toolkit';
import { kindOf } from '@/core/values/outsideValues';
import { encryptedStorage } from '@/core/device/storage';
import { onAppHidden } from '@/platform/appHidden';

type PersistedState = Record<'auth' | 'localData' | 'sendBrochureModal' | 'dashboardScreen', object>;

/** Carries the slices as the last run left them. */
export const slicesRestored = createAction<Record<string, object>>('persistence/restored');

/** What is stored under one key: a slice, or one field of it. */
type Entry = { key: string; slice: keyof PersistedState; field?: string };

const valueOf = (state: PersistedState, { slice, field }: Entry): unknown =>
  field ? Reflect.get(state[slice], field) : state[slice];

const RETRY_AFTER_MS = 10_000;

/** Restores the persisted slices and from then on writes again what has changed. */
export function persistStore(store: Store<PersistedState>) {
  const initial = store.getState();
  const entries: Entry[] = [
    { key: 'root.auth', slice: 'auth' },
    { key: 'root.sendBrochureModal', slice: 'sendBrochureModal' },
    { key: 'root.dashboardScreen', slice: 'dashboardScreen' },
    // The catalogue and the pictures of queued enquiries are large: none is written because another has changed.
    ...Object.keys(initial.localData).map((field): Entry => ({
      key: `root.localData.${field}`,
      slice: 'localData',
      field,
    })),
  ];
  const saved = new Map(entries.map(entry => [entry, valueOf(initial, entry)]));
  const hasChanged = (entry: Entry) => valueOf(store.getState(), entry) !== saved.get(entry);

  const listeners = new Set<() => void>();
  let isRestored = false;
  let writing = Promise.resolve();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let delay = 0;

  /** What can't be read, or is of another kind, counts as not stored: it must not keep the app from starting. */
  async function read(entry: Entry) {
    const value = await encryptedStorage.getItem(entry.key).catch(() => undefined);
    const isUsable = kindOf(value) === kindOf(valueOf(initial, entry));
    // Frozen here, a list isn't walked through by the store, which freezes whatever isn't.
    return { entry, value: isUsable ? Object.freeze(value) : undefined };
  }

  async function restore() {
    const stored = await Promise.all(entries.map(read));
    // What an early action has changed is newer than what is stored.
    const unchanged = stored.filter(({ entry }) => !hasChanged(entry));
    const restored: Record<string, object> = {};
    for (const { entry, value } of unchanged) {
      if (value === undefined) continue;
      const { slice, field } = entry;
      const others = restored[slice] ?? store.getState()[slice];
      Object.assign(restored, { [slice]: field ? { ...others, [field]: value } : value });
    }
    store.dispatch(slicesRestored(restored));
    for (const { entry } of unchanged) saved.set(entry, valueOf(store.getState(), entry));

    isRestored = true;
    store.subscribe(writeSoon);
    onAppHidden(flush);
    writeSoon();
    listeners.forEach(listener => listener());
  }

  async function writeChanges() {
    delay = 0;
    for (const entry of entries.filter(hasChanged)) {
      const value = valueOf(store.getState(), entry);
      try {
        await encryptedStorage.setItem(entry.key, value);
        saved.set(entry, value);
      } catch {
        delay = RETRY_AFTER_MS; // it counts as changed still, so the next write takes it along
      }
    }
  }

  /** Changes in one go are written as one. */
  function writeSoon() {
    if (!timer && entries.some(hasChanged)) timer = setTimeout(flush, delay);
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
