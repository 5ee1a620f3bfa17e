import { createUnansweredRequests } from '@/core/http/unansweredRequests';
import { isAlike } from '@/core/values/comparison';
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
 * Returns a function that creates the form's event. If the response to an earlier call was lost, the event may exist
 * already, and the service would refuse a second one with the same code. So the function looks for it first. An event
 * that is stored with other details can't be corrected by sending it again, so this is an error.
 */
export function createEventPost() {
  const unanswered = createUnansweredRequests<EventPayload>();

  return async (event: EventPayload): Promise<ServiceResult> => {
    const planned = unanswered.read().length > 0 ? await fetchPlanned(event.code) : undefined;
    if (planned?.error) return planned;
    const stored = planned?.data;
    if (!stored) return unanswered.send(event, () => addEventAction(event));
    const isSame = Object.entries(event).every(([name, value]) => isAlike(value, memberOf(stored, name)));
    return isSame ? { error: false } : { error: true, message: t('addEvent.errors.otherDetailsStored') };
  };
}
