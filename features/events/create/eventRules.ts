import { isRequired } from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { passes } from '@/widgets/form/passes';
import { type AddEventDetails, positionOf } from './eventState';

/** Tells whether the event may be sent. If not, it shows the first error. */
export function validateForm(event: AddEventDetails): boolean {
  const { startDateTypeValue: start, endDateTypeValue: end } = event;
  return passes([
    [!event.eventNameValue, 'addEvent.errors.eventName', 'eventNameValue'],
    [!event.eventCodeValue, 'addEvent.errors.eventCode', 'eventCodeValue'],
    [!event.addressLine1TypeValue, 'addEvent.errors.addressLine1', 'addressLine1TypeValue'],
    [!event.addressLine2TypeValue, 'addEvent.errors.addressLine2', 'addressLine2TypeValue'],
    [
      isRequired('ADD_EVENT_LATITUDE') && positionOf(event.latitudeTypeValue) === null,
      'addEvent.errors.latitude',
      'latitudeTypeValue',
    ],
    [
      isRequired('ADD_EVENT_LONGITUDE') && positionOf(event.longitudeTypeValue) === null,
      'addEvent.errors.longitude',
      'longitudeTypeValue',
    ],
    [!idOf(event.eventTypeTypeValue), 'addEvent.errors.eventType', 'eventTypeTypeValue'],
    [!idOf(event.currencyTypeValue), 'addEvent.errors.currency', 'currencyTypeValue'],
    [
      isRequired('ADD_EVENT_COST') && !event.eventCostTypeValue,
      'addEvent.errors.eventCost',
      'eventCostTypeValue',
    ],
    [
      isRequired('ADD_EVENT_COST') && !event.dealerShareTypeValue,
      'addEvent.errors.dealerShare',
      'dealerShareTypeValue',
    ],
    [!start, 'addEvent.errors.startDate', 'startDateTypeValue'],
    [!end, 'addEvent.errors.endDate', 'endDateTypeValue'],
    [!!start && !!end && start > end, 'addEvent.errors.endDateGreaterThanStartDate', 'endDateTypeValue'],
    [!event.inquiryDateTypeValue, 'addEvent.errors.enquiryAllowedTill', 'inquiryDateTypeValue'],
    [!idOf(event.modelCodeNameTypeValue), 'addEvent.errors.modelCodeName', 'modelCodeNameTypeValue'],
    [
      isRequired('ADD_EVENT_VARIANT') && !idOf(event.variantCodeNameTypeValue),
      'addEvent.errors.variantCodeName',
      'variantCodeNameTypeValue',
    ],
  ]);
}
