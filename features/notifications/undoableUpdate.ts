import { sessionSignal } from '@/core/http/client';
import { trackAnswers } from '@/core/screen/lateAnswers';
import { toast } from '@/core/screen/toast';
import { t, type TextKey } from '@/i18n/i18n';
import {
  getTotalUnReadNotificationCount,
  type NotificationStatusUpdate,
  postNoticationStatusUpdate,
} from '@/services/zep/notifications';

const UNDO_MS = 1500;
const track = trackAnswers();
let swipes = 0;

/** Tells the service, and renews the number on the bell. */
export async function updateStatus(update: NotificationStatusUpdate) {
  const session = sessionSignal();
  const result = await postNoticationStatusUpdate(update);
  if (!session.aborted) void getTotalUnReadNotificationCount();
  return result;
}

type UndoableUpdate = {
  update: NotificationStatusUpdate;
  done: TextKey;
  failed: TextKey;
  /** Makes it undone on the screen. */
  takeBack: () => void;
};

/** Sends what a swipe has done once it can't be taken back any more, also when the screen has been left. */
export function updateUnlessUndone({ update, done, failed, takeBack }: UndoableUpdate) {
  const id = `notification-swipe-${++swipes}`;
  const session = sessionSignal();
  const isSameOutlet = track(id);
  let isOpen = true;

  function undo() {
    if (!isOpen) return;
    isOpen = false;
    takeBack();
  }

  async function send() {
    if (!isOpen) return;
    isOpen = false;
    toast.dismiss(id);
    if (session.aborted || !isSameOutlet()) return;
    const result = await updateStatus(update);
    if (!result.error) return;
    takeBack();
    toast.error(t(failed), { description: result.message || undefined });
  }

  setTimeout(() => void send(), UNDO_MS);
  toast.success(t(done), {
    id,
    duration: UNDO_MS,
    action: { label: t('notifications.actions.undo'), onPress: undo },
  });
}
