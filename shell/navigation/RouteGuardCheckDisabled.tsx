import { router, usePathname, useSegments } from 'expo-router';
import { type PropsWithChildren, useEffect } from 'react';
import { toast } from '@/core/screen/toast';
import { isFeatureDisabled } from '@/core/settings/featureGates';
import { useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { guardedRoutes } from './routeTable';

const DASHBOARD = '/(protectedTab)/(drawer)/(tabs)/dashboard';

// The last visit that was checked. All route guards share it: if one navigator covers another, both have a guard, and
// the user must see only one warning.
const memory = { isBlocked: false, lastPath: '' };

/** Tells whether the user has just opened a locked page and must be sent back. Checks each visit only once. */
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

/**
 * Sends users back to the dashboard if they open a locked feature. Overdue follow-ups lock some features until they are
 * done.
 */
export function RouteGuardCheckDisabled({ children }: PropsWithChildren) {
  const path = usePathname();
  const isFullScreen = useSegments()[0] === '(protectedStack)';
  const enquiryFollowupDue = useAppSelector(
    ({ dashboardScreen }) => dashboardScreen.dashboardData.enquiryFollowupDue,
  );

  useEffect(() => {
    if (path === '/' || !isSentBack(path)) return;
    requestAnimationFrame(() => {
      // A full-screen page covers the dashboard. Close this page, because `replace` would open the dashboard a second
      // time.
      if (isFullScreen) router.dismissTo(DASHBOARD);
      else router.replace(DASHBOARD);
    });
    toast.warning(t('common.errors.followupDueWarning'));
  }, [path, isFullScreen, enquiryFollowupDue]);

  return children;
}
