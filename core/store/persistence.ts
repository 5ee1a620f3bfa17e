import { type Store } from '@reduxjs/toolkit';
import { encryptedStorage } from '@/core/device/storage';
import { memberOf, withFirstValues } from '@/core/values/outsideValues';
import { onAppHidden } from '@/platform/appHidden';
import { type LocalDataState } from './localData';
import { slicesRestored } from './slicesRestored';
import { storedQueue } from './storedQueue';

type PersistedState = Record<'auth' | 'sendBrochureModal' | 'dashboardScreen', object> & {
  localData: LocalDataState;
};

/** What is stored under one key: a slice, or one field of it. */
type Entry = { key: string; slice: keyof PersistedState; field?: string };

const SESSION = 'root.auth';

const valueOf = (state: PersistedState, { slice, field }: Entry): unknown =>
  field ? Reflect.get(state[slice], field) : state[slice];

const RETRY_AFTER_MS = 10_000;

/** Restores the persisted slices and from then on writes again what has changed. */
export function persistStore(store: Store<PersistedState>) {
  const initial = store.getState();
  const { localSavedEnquiry, ...lists } = initial.localData;
  const queue = storedQueue();
  const entries: Entry[] = [
    { key: SESSION, slice: 'auth' },
    { key: 'root.sendBrochureModal', slice: 'sendBrochureModal' },
    { key: 'root.dashboardScreen', slice: 'dashboardScreen' },
    // The catalogue is large: no list is written because another has changed.
    ...Object.keys(lists).map((field): Entry => ({
      key: `root.localData.${field}`,
      slice: 'localData',
      field,
    })),
  ];

  /** All that is to be stored, by key. The queue comes first: where space runs out, it needs it most. */
  const records = (): Map<string, unknown> => {
    const state = store.getState();
    return new Map([
      ...queue.recordsOf(state.localData.localSavedEnquiry),
      ...entries.map((entry): [string, unknown] => [entry.key, valueOf(state, entry)]),
    ]);
  };
  const saved = records();

  /** Whether the storage differs from what is to be stored. */
  function isBehind(): boolean {
    const wanted = records();
    return wanted.size !== saved.size || [...wanted].some(([key, value]) => saved.get(key) !== value);
  }

  const listeners = new Set<() => void>();
  let isRestored = false;
  let writing = Promise.resolve(true);
  let timer: ReturnType<typeof setTimeout> | undefined;

  /** What can't be read counts as not stored: it must not keep the app from starting, and can be had again. */
  async function read(entry: Entry) {
    const stored: unknown = await encryptedStorage.getItem(entry.key).catch(() => undefined);
    // Frozen here, a list isn't walked through by the store, which freezes whatever isn't.
    return { entry, value: Object.freeze(withFirstValues(stored ?? undefined, valueOf(initial, entry))) };
  }

  async function restore() {
    const [stored, waiting] = await Promise.all([Promise.all(entries.map(read)), queue.restore()]);
    // What an early action has changed is newer than what is stored.
    const unchanged = stored.filter(
      ({ entry }) => valueOf(store.getState(), entry) === valueOf(initial, entry),
    );
    const { localData } = store.getState();
    const restored: Record<string, object> = {
      localData: { ...localData, localSavedEnquiry: [...waiting, ...localData.localSavedEnquiry] },
    };
    for (const { entry, value } of unchanged) {
      const { slice, field } = entry;
      Object.assign(restored, { [slice]: field ? { ...restored[slice], [field]: value } : value });
    }
    store.dispatch(slicesRestored(restored));

    const current = records();
    const restoredKeys = [...queue.recordsOf(waiting), ...unchanged.map(({ entry }) => [entry.key] as const)];
    for (const [key] of restoredKeys) saved.set(key, current.get(key));

    isRestored = true;
    store.subscribe(writeSoon);
    onAppHidden(() => void flush());
    writeSoon();
    listeners.forEach(listener => listener());
  }

  /** In a browser, another tab may have signed somebody else in since: only a new sign-in takes their place. */
  async function isSessionOfAnother(session: unknown): Promise<boolean> {
    const own = memberOf(saved.get(SESSION), 'cookie');
    const cookie = memberOf(session, 'cookie');
    if (cookie && cookie !== own) return false;
    const stored: unknown = await encryptedStorage.getItem(SESSION).catch(() => undefined);
    const storedCookie = memberOf(stored, 'cookie');
    return Boolean(storedCookie) && storedCookie !== own;
  }

  async function write(key: string, value: unknown) {
    if (key === SESSION && (await isSessionOfAnother(value))) return;
    await encryptedStorage.setItem(key, value);
  }

  async function writeChanges(): Promise<boolean> {
    clearTimeout(timer);
    timer = undefined;
    const wanted = records();
    let isWhole = true;
    for (const [key, value] of wanted) {
      if (saved.get(key) === value) continue;
      try {
        await write(key, value);
        saved.set(key, value);
      } catch {
        isWhole = false;
      }
    }
    try {
      // Sorted, an enquiry's record goes before its status: left without it, it would be sent again.
      for (const key of [...saved.keys()].filter(name => !wanted.has(name)).sort()) {
        await encryptedStorage.removeItem(key);
        saved.delete(key);
      }
    } catch {
      isWhole = false;
    }
    if (!isWhole) timer ??= setTimeout(() => void flush(), RETRY_AFTER_MS);
    return isWhole;
  }

  /** Changes in one go are written as one. */
  function writeSoon() {
    if (!timer && isBehind()) timer = setTimeout(() => void flush(), 0);
  }

  /** Writes at once whatever has changed. Answers whether all of it is on the device; if not, it is tried again. */
  function flush(): Promise<boolean> {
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
    /** Whether a queued enquiry has been sent by another tab of the browser since. */
    isSentElsewhere: (id: string) => queue.isSentElsewhere(id, key => saved.has(key)),
  };
}
