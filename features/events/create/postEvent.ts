import { createUnansweredRequests } from '@/core/http/unansweredRequests';
import { isAlike, isEqual } from '@/core/values/comparison';
import { memberOf } from '@/core/values/outsideValues';
import { t } from '@/i18n/i18n';
import { addEventAction, type EventPayload, fetchEventList } from '@/services/masters/events';
import { scope } from '@/services/masters/scope';
import { type ServiceResult } from '@/services/serviceResult';
import { query } from '@/services/shapes/requests';

/** Loads the event that is stored under this code, if there is one. */
async function fetchPlanned(eventCode: string) {
  const { lob, outletId: dealerCode } = scope();
  const found = await fetchEventList(query({ eventCode, lob, dealerCode }));
  return found.error ? found : { ...found, data: found.data?.data.find(({ code }) => code === eventCode) };
}

/**
 * Tells whether the event is stored with its current content. The list of events may lack some fields. These are stored
 * as in the latest attempt, because no event with this code existed before it. So what has changed since then must be
 * in the list, otherwise it isn't stored.
 */
const isStoredAs = (event: EventPayload, stored: object, latest: EventPayload | undefined) =>
  Object.entries(event).every(([name, value]) => {
    const [sent, present] = [memberOf(latest, name), memberOf(stored, name) ?? undefined];
    const isChanged = !isEqual(value, sent);
    if (present === undefined) return !isChanged;
    return isAlike(value, present) && !(isChanged && isAlike(sent, present));
  });

/**
 * Returns a function that creates the form's event. If the response to an earlier call was lost, the event may exist
 * already, and the service would refuse a second one with the same code. So the function looks for it first. An event
 * that is stored with other details can't be corrected by sending it again, so this is an error.
 */
export function createEventPost() {
  const unanswered = createUnansweredRequests<EventPayload>();

  return async (event: EventPayload): Promise<ServiceResult> => {
    const attempts = unanswered.read();
    const planned = attempts.length > 0 ? await fetchPlanned(event.code) : undefined;
    if (planned?.error) return planned;
    const stored = planned?.data;
    if (!stored) return unanswered.send(event, () => addEventAction(event));
    const latest = attempts.filter(({ code }) => code === event.code).at(-1);
    return isStoredAs(event, stored, latest)
      ? { error: false }
      : { error: true, message: t('addEvent.errors.otherDetailsStored') };
  };
}
