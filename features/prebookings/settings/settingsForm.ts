import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { goBack } from '@/core/screen/goBack';
import { toast } from '@/core/screen/toast';
import { whileBusy } from '@/core/screen/whileBusy';
import { type OptionItem } from '@/core/values/selection';
import { shownMessage } from '@/services/serviceResult';
import { fetchPrebookingSettings, savePrebookingSettings } from '@/services/zep/prebookingSettings';
import { passes } from '@/widgets/form/passes';
import { submission } from '@/widgets/form/submission';
import { type Leave } from '@/widgets/form/useFreshForm';
import { askForDuration } from '@/widgets/pickers/askForDate';
import { getModelList } from '@/widgets/vehicles/vehicleLists';

export type PrebookingSettingsState = {
  /** Every pre-booking waits for the showroom manager's approval. */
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

/** An outlet's rules for the approval of pre-bookings. */
export function createSettingsForm(leave: Leave) {
  const state = createScreenStore(takeOver<PrebookingSettingsState>, initialSettings);
  const { read, change } = state;
  let isLoaded = false;

  /** Shows what is saved, also over what was changed here. As long as nothing is saved, all models are chosen. */
  async function load() {
    const [saved, models] = await Promise.all([fetchPrebookingSettings(), getModelList()]);
    if (saved.error) toast.error(saved.message);
    if (models.error) toast.error(models.message);
    isLoaded = !saved.error && !models.error;
    const offered = models.error ? read().models : (models.data ?? []);
    change({ models: offered });
    if (saved.error) return;
    const settings = saved.data && !Array.isArray(saved.data) ? saved.data : undefined;
    change({
      is_enabled: settings?.is_enabled ?? true,
      timer_in_hours: String(settings?.timer_in_hours ?? ''),
      model_ids: settings ? (settings.model_ids ?? []) : offered.map(({ _id }) => _id),
    });
  }

  return {
    state,
    change,
    load: () => whileBusy(load),

    onTimerClick: () => askForDuration(read().timer_in_hours, timer_in_hours => change({ timer_in_hours })),

    /** What was never read would be overwritten: it is read first, for the user to look at. */
    handleOnSubmitPress: submission(async () => {
      if (!isLoaded) return load();
      const { model_ids, timer_in_hours, is_enabled } = read();
      const hasModels = model_ids.length > 0;
      const isComplete = passes([
        [!timer_in_hours && hasModels, 'settings.prebookingSettings.errors.selectTime'],
        [!!timer_in_hours && !hasModels, 'settings.prebookingSettings.errors.selectModel'],
      ]);
      if (!isComplete) return;
      const result = await savePrebookingSettings({ model_ids, timer_in_hours, is_enabled });
      if (result.error) return toast.error(shownMessage(result.message));
      toast.success(shownMessage(result.message));
      leave(goBack);
    }),
  };
}

export type SettingsForm = ReturnType<typeof createSettingsForm>;
