import { convertHoursMinutesToTotalMinutes, convertTotalMinutesToHoursMinutes } from '@/core/dates/durations';
import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { whileBusy } from '@/core/screen/whileBusy';
import { t } from '@/i18n/i18n';
import {
  fetchLeadAllocationReassignTimer,
  postSaveLeadAllocationReassignTimer,
} from '@/services/zep/allocation';
import { passes } from '@/widgets/form/passes';
import { submission } from '@/widgets/form/submission';
import { askForDuration } from '@/widgets/pickers/askForDate';

/** After which time a lead that nobody attends to goes to the next person: "HH:MM". */
export function createReassignTimer(onSaved: () => void) {
  const { change, ...state } = createScreenStore<{ timer: string }, { timer: string }>(takeOver, {
    timer: '',
  });
  const { read } = state;

  async function load() {
    const result = await fetchLeadAllocationReassignTimer();
    if (result.error) return toast.error(result.message);
    const minutes = Number(result.data?.timer_data);
    if (minutes > 0) change({ timer: convertTotalMinutesToHoursMinutes(minutes) });
  }

  return {
    ...state,
    getReassignTimerDetails: () => whileBusy(load),

    askForTimer: () => askForDuration(read().timer, timer => change({ timer })),

    handleSaveSettings: submission(async () => {
      const minutes = convertHoursMinutesToTotalMinutes(read().timer);
      if (!passes([[minutes === 0, 'leadAllocation.errors.timerRequired']])) return;
      const result = await postSaveLeadAllocationReassignTimer({ timer_data: minutes });
      if (result.error) return toast.error(result.message);
      const [message] = [result.data?.message].flat();
      toast.success(message || t('leadAllocation.info.settingsSaved'));
      onSaved();
    }),
  };
}
