import { encryptedStorage, QUEUED_ENQUIRY } from '@/core/device/storage';
import { type OfflineEnquiryPayload, type UploadedFiles } from '@/core/enquiry/enquiryPayloads';
import { isRecord } from '@/core/values/outsideValues';
import { type QueuedEnquiry } from './localData';

// Each enquiry of the queue has a record of its own, which is found by its key: "root.queuedEnquiry.TIME.ID". It is written
// once. What becomes of it lies beside it, so that the pictures aren't written anew with each step of sending them.
const RECORD = new RegExp(`^${QUEUED_ENQUIRY}\\.(\\d+)\\.(.+)$`);
const statusKey = (id: string) => `${QUEUED_ENQUIRY}Status.${id}`;
const filesKey = (id: string) => `${QUEUED_ENQUIRY}Files.${id}`;

const isEnquiry = (data: unknown): data is OfflineEnquiryPayload =>
  isRecord(data) && typeof data.outletId === 'string';

const areUploadedFiles = (stored: unknown): stored is UploadedFiles =>
  isRecord(stored) && Object.values(stored).every(address => typeof address === 'string');

const statuses = ['pending', 'synching', 'synced', 'failed'] as const;

export function storedQueue() {
  const keys = new Map<string, string>();
  let latest = 0;

  /** Keys sort as the queue does, also behind records that this run can't read. */
  function recordKey(id: string): string {
    const known = keys.get(id);
    if (known) return known;
    latest = Math.max(Date.now(), latest + 1);
    const key = `${QUEUED_ENQUIRY}.${latest}.${id}`;
    keys.set(id, key);
    return key;
  }

  /** Nothing: it can't be read now, or is no enquiry. It stays where it is, for the next start. */
  async function read(key: string, id: string): Promise<QueuedEnquiry | undefined> {
    try {
      const data: unknown = await encryptedStorage.getItem(key);
      const stored: unknown = await encryptedStorage.getItem(statusKey(id));
      const uploadedFiles: unknown = await encryptedStorage.getItem(filesKey(id));
      if (!isEnquiry(data)) return undefined;
      keys.set(id, key);
      return {
        id,
        data: Object.freeze(data),
        status: statuses.find(status => status === stored) ?? 'pending',
        ...(areUploadedFiles(uploadedFiles) && { uploadedFiles }),
      };
    } catch {
      return undefined;
    }
  }

  return {
    /** What is to be stored for a queue, by key: each record before its status. */
    recordsOf: (queue: QueuedEnquiry[]) =>
      queue.flatMap(({ id, data, status, uploadedFiles }): [string, unknown][] => [
        [recordKey(id), data],
        [statusKey(id), status],
        ...(uploadedFiles ? [[filesKey(id), uploadedFiles] satisfies [string, unknown]] : []),
      ]),

    /** Another tab of the browser has marked what it has sent, or removed it since. `isSaved`: whether it ever was there. */
    async isSentElsewhere(id: string, isSaved: (key: string) => boolean): Promise<boolean> {
      const key = recordKey(id);
      if (!isSaved(key)) return false;
      try {
        const status: unknown = await encryptedStorage.getItem(statusKey(id));
        return status === 'synced' || !(await encryptedStorage.getKeys()).includes(key);
      } catch {
        return false;
      }
    },

    async restore(): Promise<QueuedEnquiry[]> {
      const found = (await encryptedStorage.getKeys().catch(() => []))
        .flatMap(key => {
          const [, time, id] = RECORD.exec(key) ?? [];
          return time && id ? [{ key, time: Number(time), id }] : [];
        })
        .sort((a, b) => a.time - b.time);
      latest = Math.max(latest, found.at(-1)?.time ?? 0);
      const entries = await Promise.all(found.map(({ key, id }) => read(key, id)));
      return entries.filter(entry => entry !== undefined);
    },
  };
}
