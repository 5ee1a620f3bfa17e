import { isShowroomManger } from '@/core/people/people';
import { isOn } from '@/core/settings/remoteSettings';

// How high the calendar stands: its place is held before its code is there, so that nothing below it jumps.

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
