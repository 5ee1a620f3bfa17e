import { convertHoursMinutesToTotalMinutes, convertTotalMinutesToHoursMinutes } from '@/core/dates/durations';
import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { firstMessage } from '@/services/serviceResult';
import {
  fetchLeadAllocationReassignTimer,
  postSaveLeadAllocationReassignTimer,
} from '@/services/zep/allocation';
import { passes } from '@/widgets/form/passes';
import { submission } from '@/widgets/form/submission';
import { askForDuration } from '@/widgets/pickers/askForDate';
import { createResource } from '@/widgets/resource/resource';

/** Creates the setting for the time ("HH:MM") after which a lead that nobody attends to goes to the next person. */
export function createReassignTimer(onSaved: () => void) {
  const { change, ...state } = createScreenStore<{ timer: string }, { timer: string }>(mergeState, {
    timer: '',
  });
  const { read } = state;

  const stored = createResource(fetchLeadAllocationReassignTimer, {
    take({ timer_data: minutes = 0 }) {
      change({ timer: minutes > 0 ? convertTotalMinutesToHoursMinutes(minutes) : '' });
    },
  });

  const send = submission(async () => {
    const minutes = convertHoursMinutesToTotalMinutes(read().timer);
    if (!passes([[minutes === 0, 'leadAllocation.errors.timerRequired']])) return;
    const result = await postSaveLeadAllocationReassignTimer({ timer_data: minutes });
    if (result.error) return toast.error(result.message);
    toast.success(firstMessage(result.data) ?? t('leadAllocation.info.settingsSaved'));
    onSaved();
  });

  return {
    ...state,
    stored,

    askForTimer: () => askForDuration(read().timer, timer => change({ timer })),

    /** Saves the time. If the stored time hasn't been loaded yet, only loads it, so that the user sees it first. */
    handleSaveSettings: async () => void (await (stored.read().data ? send() : stored.requireData())),
  };
}
