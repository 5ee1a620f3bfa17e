import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isTodayDate } from '@/core/dates/dates';
import { isGeneralManager, isSalesExecutive } from '@/core/people/people';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { useAppSelector } from '@/core/store/store';
import { toast } from '@/core/screen/toast';
import { whileBusy } from '@/core/screen/whileBusy';
import { t } from '@/i18n/i18n';
import { getLeadList } from '@/services/zep/leads';
import { getTotalUnReadNotificationCount } from '@/services/zep/notifications';
import { getFollowupDueCountForDisabling } from '@/services/zep/overdueFollowups';
import { usePagedList } from '@/widgets/list/usePagedList';
import { fetchDuplicateLeadCustomers, generateDuplicateLeadAcrossOutletPayload } from './duplicateLeads';
import { getFollowupDueDoneCounts } from './figures/followupCounts';
import { getConversionStatistics, getTargetStatistics } from './figures/monthFigures';
import { generateLeadListPayload } from './scheduledTasks';
import { getDashboardHeaderData } from './figures/tileCounts';

export type GeneralManagerTabType = 'GENERAL' | 'REPLICATED_LEADS';

export type DashboardView = ReturnType<typeof useDashboard>;

const DAY_TOAST = 'dashboard-day';

/** What the home screen shows and does. The figures themselves are in the store. */
export function useDashboard() {
  const isFocused = useIsFocused();
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const currentOutlet = useAppSelector(state => state.auth.currentOutlet);
  const dashboardData = useAppSelector(state => state.dashboardScreen.dashboardData);
  const targetConversionData = useAppSelector(state => state.dashboardScreen.targetConversionData);

  const [followUpDay, setFollowUpDay] = useState(() => new Date());
  const newestDay = useRef(followUpDay);
  const [dueOnOtherDay, setDueOnOtherDay] = useState<number>();
  const [generalManagerTabType, setGeneralManagerTabType] = useState<GeneralManagerTabType>('GENERAL');
  const scheduledTasks = usePagedList(getLeadList);
  const replicatedLeads = usePagedList(fetchDuplicateLeadCustomers);

  /** Everything on the user's home screen. What is shown stays until its answer comes. */
  async function fetchInitialData() {
    const showsMonth =
      !isSalesExecutive() &&
      (isFeatureEnabledGrowthBook('DASHBOARD_TARGETS') || isFeatureEnabledGrowthBook('DASHBOARD_CONVERSION'));

    await Promise.allSettled([
      getDashboardHeaderData(),
      getTotalUnReadNotificationCount(),
      isSalesExecutive() && scheduledTasks.reloadList(() => generateLeadListPayload(followUpDay)),
      showsMonth && getTargetStatistics(),
      showsMonth && getConversionStatistics(),
      isGeneralManager() && replicatedLeads.reloadList(generateDuplicateLeadAcrossOutletPayload),
      getFollowupDueDoneCounts(followUpDay, setDueOnOtherDay),
      // The app waits for it: it decides what can be tapped.
      isFeatureEnabledGrowthBook('ENQUIRY_FOLLOWUP_DUE_DISABLER') &&
        whileBusy(getFollowupDueCountForDisabling),
    ]);
  }

  const onShown = useEffectEvent(() => void fetchInitialData());
  useEffect(() => {
    if (isFocused && isInternetAvailable) onShown();
  }, [isFocused, isInternetAvailable, currentOutlet]);

  async function onFollowupDateChange(day: Date) {
    const isNewest = () => newestDay.current === day;
    newestDay.current = day;
    setFollowUpDay(day);
    toast.loading(t('dashboard.info.fetchingDay'), { id: DAY_TOAST });
    try {
      await scheduledTasks.loadList(() => generateLeadListPayload(day));
      if (isNewest()) await getFollowupDueDoneCounts(day, setDueOnOtherDay);
    } finally {
      if (isNewest()) toast.dismiss(DAY_TOAST);
    }
  }

  return {
    dashboardData,
    targetConversionData,
    followUpDay,
    /** The stored count of due enquiries is always today's. */
    dueOnDay: (isTodayDate(followUpDay) ? undefined : dueOnOtherDay) ?? dashboardData.enquiryFollowupDue,
    onFollowupDateChange,
    scheduledTasks,
    replicatedLeads,
    generalManagerTabType,
    onGeneralManagerTabChange: setGeneralManagerTabType,
    fetchInitialData,
  };
}
