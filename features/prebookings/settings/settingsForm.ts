import { convertHoursMinutesToTotalMinutes } from '@/core/dates/durations';
import { createRecordMerge } from '@/core/enquiry/recordMerge';
import { goBack } from '@/core/screen/goBack';
import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { type OptionItem } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { type ServiceResult, shownMessage, successText } from '@/services/serviceResult';
import { fetchPrebookingSettings, savePrebookingSettings } from '@/services/zep/prebookingSettings';
import { passes } from '@/widgets/form/passes';
import { submission } from '@/widgets/form/submission';
import { type Leave } from '@/widgets/form/useFreshForm';
import { askForDuration } from '@/widgets/pickers/askForDate';
import { createResource } from '@/widgets/resource/resource';
import { getModelList } from '@/widgets/vehicles/vehicleLists';

type PrebookingSettingsState = {
  /** Whether every pre-booking needs the showroom manager's approval */
  is_enabled: boolean;
  /** "HH:MM", or empty */
  timer_in_hours: string;
  model_ids: string[];
  models: OptionItem[];
};

const initialSettings: PrebookingSettingsState = {
  is_enabled: true,
  timer_in_hours: '',
  model_ids: [],
  models: [],
};

/**
 * Returns the name of the group to which a setting belongs. If two people change the same group, the second one gets an
 * error. The time and the models form one group, because the time applies to these models.
 */
const groupOf = (field: string) => (field === 'is_enabled' ? field : 'condition');

/** Creates the state and the actions of an outlet's settings for the approval of pre-bookings. */
export function createSettingsForm(leave: Leave) {
  const state = createScreenStore(mergeState<PrebookingSettingsState>, initialSettings);
  const { read, change } = state;

  /**
   * Loads the saved settings, and the models to which they can apply. Until something is saved, all models are
   * selected.
   */
  async function readSettings(): Promise<ServiceResult<PrebookingSettingsState>> {
    const [saved, offered] = await Promise.all([fetchPrebookingSettings(), getModelList()]);
    if (saved.error) return saved;
    if (offered.error) return offered;
    const models = offered.data ?? [];
    const settings = saved.data;
    return {
      error: false,
      data: {
        models,
        is_enabled: settings?.is_enabled ?? true,
        timer_in_hours: settings?.timer_in_hours ?? '',
        model_ids: settings ? (settings.model_ids ?? []) : models.map(({ _id }) => _id),
      },
    };
  }
  const merge = createRecordMerge(groupOf);
  const saved = createResource(readSettings, { take: change });

  return {
    state,
    change,
    saved,

    onTimerClick: () => askForDuration(read().timer_in_hours, timer_in_hours => change({ timer_in_hours })),

    /**
     * Saves the settings. If they couldn't be loaded yet, only loads them, so that the user can check them before
     * overwriting them.
     */
    handleOnSubmitPress: submission(async () => {
      const { data: opened } = saved.read();
      if (!opened) return void saved.requireData();
      const { model_ids, timer_in_hours } = read();
      const hasModels = model_ids.length > 0;
      const hasTime = convertHoursMinutesToTotalMinutes(timer_in_hours) > 0;
      const isComplete = passes([
        [
          !hasTime && (hasModels || !!timer_in_hours),
          'settings.prebookingSettings.errors.selectTime',
          'timer_in_hours',
        ],
        [hasTime && !hasModels, 'settings.prebookingSettings.errors.selectModel', 'model_ids'],
      ]);
      if (!isComplete) return;
      const present = await fetchPrebookingSettings();
      if (present.error) return toast.error(shownMessage(present.message));
      // A field that is missing in the response counts as unchanged since the page was opened.
      const stored = { ...opened, ...present.data };
      const { fields, hasConflict, send } = merge({ opened, stored, initial: opened, current: read() });
      if (hasConflict) return toast.error(t('preBookingDetails.errors.changedMeanwhile'));
      const result = await send(() => savePrebookingSettings(fields));
      if (result.error) return toast.error(shownMessage(result.message));
      toast.success(successText(result.message));
      leave(goBack);
    }),
  };
}

export type SettingsForm = ReturnType<typeof createSettingsForm>;
