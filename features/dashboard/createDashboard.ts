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
  /** Enquiries to follow up on the chosen day, when that isn't today. */
  dueOnOtherDay?: number;
  generalManagerTabType: GeneralManagerTabType;
};

export type DashboardScreen = ReturnType<typeof createDashboard>;

export const DAY_TOAST = 'dashboard-day';

/** What the home screen holds and does. It never changes itself: each view watches its own part and figures. */
export function createDashboard() {
  const state = createScreenStore<DashboardState, Partial<DashboardState>>(mergeState, {
    followUpDay: new Date(),
    generalManagerTabType: 'GENERAL',
  });
  const scheduledTasks = createPagedList(getLeadList);
  const replicatedLeads = createPagedList(fetchDuplicateLeadCustomers);

  const loadFollowupCounts = (day: Date) =>
    getFollowupDueDoneCounts(day, dueOnOtherDay => state.change({ dueOnOtherDay }));

  /** The app waits for the first count only: it decides what can be tapped. */
  const loadLock = () =>
    homeFigures.load(
      'FOLLOWUP_DUE',
      isLockUnknown() ? whileBusy(getFollowupDueCountForDisabling) : getFollowupDueCountForDisabling(),
    );

  /** Everything on the user's home screen. What is shown stays until its answer comes. */
  async function fetchInitialData() {
    const { followUpDay } = state.read();
    const showsMonth = !isSalesExecutive() && (isOn('DASHBOARD_TARGETS') || isOn('DASHBOARD_CONVERSION'));

    await Promise.allSettled([
      // First: on a slow network, the others hold back whatever comes after them.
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
    state,
    scheduledTasks,
    replicatedLeads,
    fetchInitialData,
    onFollowupDateChange,
    onGeneralManagerTabChange: (generalManagerTabType: GeneralManagerTabType) =>
      state.change({ generalManagerTabType }),
  };
}
