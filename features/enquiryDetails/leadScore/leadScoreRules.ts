import { t, type TextKey } from '@/i18n/i18n';
import { type LeadScoreData } from '@/services/zep/scoring';

const headlines: Partial<Record<string, TextKey>> = {
  low: 'leadScore.headings.lowBuyingIntent',
  medium: 'leadScore.headings.mediumBuyingIntent',
  high: 'leadScore.headings.highBuyingIntent',
};

export function getHeadlineByCategory(category = ''): string {
  const headline = headlines[category];
  return headline ? t(headline) : '';
}

/** The labels of the buttons for recommended actions. Actions that aren't listed here have no button. */
const actionLabels: Partial<Record<string, TextKey>> = {
  test_drive_done: 'leadScore.actions.scheduleTestDrive',
  customer_visited_showroom: 'leadScore.actions.scheduleCustomerVisit',
  repeat_engagement: 'leadScore.actions.addFollowup',
  price_negotiation_done: 'leadScore.actions.addFollowup',
  exchange_vehicle_status: 'leadScore.actions.updateVehicleDetails',
  quotation_shared: 'leadScore.actions.sendQuotation',
  brochure_shared: 'leadScore.actions.sendBrochure',
};

export const getRecommendedActionsLabelKey = (parameterId: string) => actionLabels[parameterId] ?? '';

/** Returns the score as a whole number from 0 to 100. */
export const shownScore = ({ lead_score }: LeadScoreData) =>
  Math.min(100, Math.max(0, Math.round(lead_score ?? 0)));

/** Returns a text like "12 from 40", or undefined if nothing changed or the previous score is unknown. */
export function shownChange({ previous_score: before, score_increase: increase }: LeadScoreData) {
  const isKnown = typeof before === 'number' && typeof increase === 'number';
  return isKnown && increase !== 0 ? `${increase} from ${before}` : undefined;
}
