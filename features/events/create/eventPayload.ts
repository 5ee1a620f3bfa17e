import { Config } from '@/core/settings/config';
import { getValueFrmMultiSelectList, idOf } from '@/core/values/selection';
import { type EventPayload } from '@/services/masters/events';
import { type AddEventDetails, distributorShare, positionOf } from './eventState';

const amountOf = (digits: string) => (digits ? parseInt(digits, 10) : null);

/** Returns the request that creates the event. Texts are sent as they were typed. */
export const eventPayload = (
  event: AddEventDetails,
  { outletId, lob }: { outletId: string; lob: string },
): EventPayload => ({
  name: event.eventNameValue,
  addressLevel1: event.addresLevelOneTypeList ? [event.addresLevelOneTypeList] : [],
  addressLine1: event.addressLine1TypeValue,
  addressLine2: event.addressLine2TypeValue,
  latitude: positionOf(event.latitudeTypeValue),
  longitude: positionOf(event.longitudeTypeValue),
  type: idOf(event.eventTypeTypeValue) ?? '',
  eventCost: amountOf(event.eventCostTypeValue),
  dealerShare: amountOf(event.dealerShareTypeValue),
  distributorShare: distributorShare(event),
  startDate: event.startDateTypeValue ?? '',
  endDate: event.endDateTypeValue ?? '',
  inquiryDate: event.inquiryDateTypeValue ?? '',
  remarks: event.remarkTypeValue || null,
  dealerCode: [outletId],
  modelCode: getValueFrmMultiSelectList(event.modelCodeNameTypeValue, '_id'),
  variantCode: getValueFrmMultiSelectList(event.variantCodeNameTypeValue, '_id'),
  createdBy: Config.DEALER,
  countryCode: 'IDN',
  lob,
  eventCreatorDealerCode: outletId,
  code: event.eventCodeValue,
});
