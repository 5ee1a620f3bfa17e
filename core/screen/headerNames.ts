import { isOn } from '@/core/settings/remoteSettings';
import { t, type TextKey } from '@/i18n/i18n';

const titles: Partial<Record<string, TextKey>> = {
  notification: 'common.topheaders.notifications',
  'view-performance': 'common.topheaders.viewPerformance',
  'enquiry-details/[id]': 'enquiryDetailsthreeDotButton.headings.enquiryDetails',
  'prebooking-details/[id]': 'preBookingDetails.headings.preBookingDetails',
  'booking-details/[id]': 'common.topheaders.bookingDetails',
  ViewPerformance: 'common.topheaders.viewPerformance',
  'potential-leads': 'common.topheaders.potentialLeads',
  'emi-calculator': 'common.topheaders.emiCalculator',
  'daily-roaster': 'common.topheaders.dailyRoaster',
  'my-account': 'common.topheaders.myAccount',
  'assign-reassign-leads': 'common.topheaders.assignReassignLeads',
  'create-enquiry': 'common.topheaders.createEnquiry',
  event: 'common.topheaders.event',
  'define-targets': 'common.topheaders.defineTargets',
  'high-fives': 'common.topheaders.highFives',
  'create-potential-lead': 'common.topheaders.createPotentialLead',
  'lead-allocation': 'common.topheaders.leadAllocation',
  'edit-lead-allocation': 'common.topheaders.editLeadAllocation',
  're-assign-settings': 'leadAllocation.headings.reAssignSettings',
  'smart-lead-assignment': 'smartLeadAssignment.headings.smartLeadAllocation',
  'lead-score-settings': 'common.topheaders.leadScoreSettings',
  'call-log/[id]': 'common.topheaders.callLog',
  'testdrive-form/[id]': 'common.topheaders.testDriveDeclaration',
  'send-quotation/[id]': 'common.topheaders.shareQuotation',
  'pdf-viewer': 'common.topheaders.previewDocument',
  'quotation-history/[id]': 'common.topheaders.quotationHistory',
  'add-enquiry-followup/[id]': 'common.topheaders.addFollowUps',
  'enquiry-history/[id]': 'common.topheaders.leadHistory',
  'consent-update/[id]': 'common.topheaders.cmpUpdate',
  'update-enquiry/[id]': 'enquiryDetails.headings.editEnquiry',
  'followup-history': 'followUpsHistory.headings.followUpsHistory',
  'remark-history': 'common.topheaders.remarkHistory',
  'add-address': 'addEvent.headings.locateOnMap',
  'create-prebooking/[id]': 'common.topheaders.preBookingRequest',
  'edit-prebooking/[id]': 'enquiryDetailsthreeDotButton.headings.editPrebooking',
  'replicated-lead-detail-list': 'common.topheaders.replicatedLeadDetails',
  'create-event': 'common.topheaders.addEvent',
  'request-to-lost-leads': 'common.topheaders.requestToLostLeads',
  draft: 'common.topheaders.draft',
  'dms-stocks': 'common.topheaders.vehicleStock',
  setting: 'common.topheaders.settings',
  'prebooking-settings': 'common.topheaders.prebookingSettings',
  'biometric-settings': 'common.topheaders.biometricSettings',
  'create-booking/[id]': 'preBookingDetails.actions.createBooking',
  'create-delivery/[id]': 'preBookingDetails.actions.createDelivery',
  'create-invoice/[id]': 'preBookingDetails.actions.createInvoice',
  'export-leads': 'exportLeads.headings.exportLeads',
  'export-lead-history': 'exportLeads.headings.exportLeadHistory',
};

function titleOf(routeName: string): TextKey | undefined {
  if (routeName !== 'add-prebooking-followup/[id]') return titles[routeName];
  return isOn('DMS') ? 'common.topheaders.bookingFollowup' : 'common.topheaders.prebookingFollowup';
}

/**
 * Returns a page's title, or an empty text if it has none. `routeName` is the path of the page's route inside its route
 * group.
 */
export function getHeaderName(routeName: string): string {
  const title = titleOf(routeName);
  return title ? t(title) : '';
}
