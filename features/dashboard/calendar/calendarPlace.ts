import { isShowroomManger } from '@/core/people/people';
import { isOn } from '@/core/settings/remoteSettings';

// The measures that add up to the calendar's height. This height is reserved before the calendar is mounted, so
// that the content below doesn't jump.

const GRID_HEIGHT = 600;
export const LINE_HEIGHT = 48;
export const GAP = 10;
export const PADDING = 12;

export const hasSearch = () => isShowroomManger() && isOn('WEB_DRAWER_SEARCH_INPUT');

export const hasOwnerFilter = () => isShowroomManger() && isOn('EXECUTIVE_FILTER_ON_CALENDAR');

export const hasNewPotentialLead = () => isOn('CREATE_POTENTIAL_LEAD');

export function calendarHeight(): number {
  const lines = 1 + Number(hasSearch() || hasOwnerFilter()) + Number(hasNewPotentialLead());
  return 2 * PADDING + lines * (LINE_HEIGHT + GAP) + GRID_HEIGHT;
}
