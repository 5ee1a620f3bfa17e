import { isGeneralManager, isSalesExecutive } from '@/core/people/people';
import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { whileBusy } from '@/core/screen/whileBusy';
import { isLockUnknown } from '@/core/settings/featureGates';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { getLeadList } from '@/services/zep/leads';
import { getTotalUnReadNotificationCount } from '@/services/zep/notifications';
import { getFollowupDueCountForDisabling } from '@/services/zep/overdueFollowups';
import { createPagedList } from '@/widgets/list/pagedList';
import { fetchDuplicateLeadCustomers, generateDuplicateLeadAcrossOutletPayload } from './duplicateLeads';
import { followupsOfDay, getFollowupDueDoneCounts } from './figures/followupCounts';
import { homeFigures } from './figures/homeFigures';
import { getConversionStatistics, getTargetStatistics } from './figures/monthFigures';
import { getDashboardHeaderData } from './figures/tileCounts';
import { generateLeadListPayload } from './scheduledTasks';

export type GeneralManagerTabType = 'GENERAL' | 'REPLICATED_LEADS';

type DashboardState = {
  followUpDay: Date;
  /** Number of enquiries to follow up on the chosen day, if it isn't today */
  dueOnOtherDay?: number;
  generalManagerTabType: GeneralManagerTabType;
};

export type DashboardScreen = ReturnType<typeof createDashboard>;

export const DAY_TOAST = 'dashboard-day';

/**
 * Creates the state and the actions of the home screen. The returned object always stays the same, so each view has to
 * subscribe to the values that it shows.
 */
export function createDashboard() {
  const state = createScreenStore<DashboardState, Partial<DashboardState>>(mergeState, {
    followUpDay: new Date(),
    generalManagerTabType: 'GENERAL',
  });
  const scheduledTasks = createPagedList(getLeadList);
  const replicatedLeads = createPagedList(fetchDuplicateLeadCustomers);

  const loadFollowupCounts = (day: Date) =>
    getFollowupDueDoneCounts(day, dueOnOtherDay => state.change({ dueOnOtherDay }));

  /**
   * Loads the count of overdue follow-ups, which decides whether most of the app is locked. The loading overlay blocks
   * the app only if no count is known yet, not when the count is reloaded.
   */
  const loadLock = () =>
    homeFigures.load(
      'FOLLOWUP_DUE',
      isLockUnknown() ? whileBusy(getFollowupDueCountForDisabling) : getFollowupDueCountForDisabling(),
    );

  /** Loads everything on the user's home screen. Each part shows its old data until the new data arrives. */
  async function fetchInitialData() {
    const { followUpDay } = state.read();
    const showsMonth = !isSalesExecutive() && (isOn('DASHBOARD_TARGETS') || isOn('DASHBOARD_CONVERSION'));

    await Promise.allSettled([
      // Load the count of overdue follow-ups first: it decides what is locked, and other requests would delay it on a
      // slow network.
      isOn('ENQUIRY_FOLLOWUP_DUE_DISABLER') && loadLock(),
      getDashboardHeaderData(),
      getTotalUnReadNotificationCount(),
      isSalesExecutive() && scheduledTasks.reloadList(generateLeadListPayload(followUpDay)),
      showsMonth && getTargetStatistics(),
      showsMonth && getConversionStatistics(),
      isGeneralManager() && replicatedLeads.reloadList(generateDuplicateLeadAcrossOutletPayload()),
      loadFollowupCounts(followUpDay),
    ]);
  }

  async function onFollowupDateChange(followUpDay: Date) {
    const isNewest = () => state.read().followUpDay === followUpDay;
    state.change({ followUpDay });
    homeFigures.invalidate(...followupsOfDay);
    toast.loading(t('dashboard.info.fetchingDay'), { id: DAY_TOAST });
    try {
      await scheduledTasks.loadList(generateLeadListPayload(followUpDay));
      if (isNewest()) await loadFollowupCounts(followUpDay);
    } finally {
      if (isNewest()) toast.dismiss(DAY_TOAST);
    }
  }

  return {
    /**
     * Called when the home screen starts anew. Chooses another day, so that a late response for the former one can't
     * replace the new screen's figures.
     */
    stop: () => state.change({ followUpDay: new Date() }),
    state,
    scheduledTasks,
    replicatedLeads,
    fetchInitialData,
    onFollowupDateChange,
    onGeneralManagerTabChange: (generalManagerTabType: GeneralManagerTabType) =>
      state.change({ generalManagerTabType }),
  };
}
