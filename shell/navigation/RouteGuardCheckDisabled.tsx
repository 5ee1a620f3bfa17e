import { router, usePathname, useSegments } from 'expo-router';
import { type PropsWithChildren, useEffect } from 'react';
import { toast } from '@/core/screen/toast';
import { isFeatureDisabled } from '@/core/settings/featureGates';
import { useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { guardedRoutes } from './routeTable';

const DASHBOARD = '/(protectedTab)/(drawer)/(tabs)/dashboard';

// Shared by all frames: a screen can open a further one over the first, and only one of them is to answer.
const memory = { isBlocked: false, lastPath: '' };

/** Whether the user has just come to a locked route. Each visit is judged once. */
function isSentBack(path: string): boolean {
  if (path.includes('/dashboard')) {
    memory.isBlocked = false;
    memory.lastPath = path;
    return false;
  }
  if (path === memory.lastPath || memory.isBlocked) return false;
  memory.lastPath = path;
  const parts = path.split('/');
  const guarded = guardedRoutes.find(([part]) => parts.includes(part));
  if (guarded) memory.isBlocked = isFeatureDisabled(guarded[1]);
  return memory.isBlocked;
}

/** Takes users who have to work their overdue follow-ups first from other features back to the dashboard. */
export function RouteGuardCheckDisabled({ children }: PropsWithChildren) {
  const path = usePathname();
  const isFullScreen = useSegments()[0] === '(protectedStack)';
  const enquiryFollowupDue = useAppSelector(
    ({ dashboardScreen }) => dashboardScreen.dashboardData.enquiryFollowupDue,
  );

  useEffect(() => {
    if (path === '/' || !isSentBack(path)) return;
    requestAnimationFrame(() => {
      // Over the frame, a replaced route would bring a second frame.
      if (isFullScreen) router.dismissTo(DASHBOARD);
      else router.replace(DASHBOARD);
    });
    toast.warning(t('common.errors.followupDueWarning'));
  }, [path, isFullScreen, enquiryFollowupDue]);

  return children;
}
