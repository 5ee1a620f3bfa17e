import { encryptedStorage } from '@/core/device/storage';
import { type OfflineEnquiryPayload, type UploadedFiles } from '@/core/enquiry/enquiryPayloads';
import { isRecord } from '@/core/values/outsideValues';
import { type QueuedEnquiry } from './localData';

/** How the keys begin of all that belongs to enquiries made without network. */
export const QUEUED_ENQUIRY = 'root.queuedEnquiry';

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

  return {
    /** What is to be stored for a queue, by key. */
    recordsOf: (queue: QueuedEnquiry[]) =>
      queue.flatMap(({ id, data, status, uploadedFiles }): [string, unknown][] => [
        [recordKey(id), data],
        [statusKey(id), status],
        ...(uploadedFiles ? [[filesKey(id), uploadedFiles] satisfies [string, unknown]] : []),
      ]),

    /** Another tab of the browser has marked what it has sent, or removed it since. `isSaved`: whether it ever was there. */
    async isSentElsewhere(id: string, isSaved: (key: string) => boolean): Promise<boolean> {
      if (!isSaved(statusKey(id))) return false;
      try {
        const status: unknown = await encryptedStorage.getItem(statusKey(id));
        return status === 'synced' || status === null;
      } catch {
        return false;
      }
    },

    /** The queue as the last run left it. What is no enquiry, or can't be read now, stays where it is. */
    restore(stored: Map<string, unknown>): QueuedEnquiry[] {
      const found = [...stored].flatMap(([key, data]) => {
        const [, time, id] = RECORD.exec(key) ?? [];
        return time && id && isEnquiry(data) ? [{ key, data, time: Number(time), id }] : [];
      });
      return found
        .sort((a, b) => a.time - b.time)
        .map(({ key, data, time, id }) => {
          keys.set(id, key);
          latest = Math.max(latest, time);
          const uploadedFiles = stored.get(filesKey(id));
          return {
            id,
            data: Object.freeze(data),
            // In doubt it goes out again: one too many does less harm than one that is lost.
            status: statuses.find(status => status === stored.get(statusKey(id))) ?? 'pending',
            ...(areUploadedFiles(uploadedFiles) && { uploadedFiles }),
          };
        });
    },
  };
}
