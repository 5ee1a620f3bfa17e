import { mandatoryConfigurationFromGrowthBook as isRequired } from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { passes } from '@/widgets/form/passes';
import { type AddEventDetails, positionOf } from './eventState';

/** Whether the event may be sent. */
export function validateForm(event: AddEventDetails): boolean {
  const { startDateTypeValue: start, endDateTypeValue: end } = event;
  return passes([
    [!event.eventNameValue, 'addEvent.errors.eventName', 'eventNameValue'],
    [!event.eventCodeValue, 'addEvent.errors.eventCode', 'eventCodeValue'],
    [!event.addressLine1TypeValue, 'addEvent.errors.addressLine1'],
    [!event.addressLine2TypeValue, 'addEvent.errors.addressLine2'],
    [
      isRequired('ADD_EVENT_LATITUDE') && positionOf(event.latitudeTypeValue) === null,
      'addEvent.errors.latitude',
    ],
    [
      isRequired('ADD_EVENT_LONGITUDE') && positionOf(event.longitudeTypeValue) === null,
      'addEvent.errors.longitude',
    ],
    [!idOf(event.eventTypeTypeValue), 'addEvent.errors.eventType'],
    [!idOf(event.currencyTypeValue), 'addEvent.errors.currency'],
    [isRequired('ADD_EVENT_COST') && !event.eventCostTypeValue, 'addEvent.errors.eventCost'],
    [isRequired('ADD_EVENT_COST') && !event.dealerShareTypeValue, 'addEvent.errors.dealerShare'],
    [!start, 'addEvent.errors.startDate'],
    [!end, 'addEvent.errors.endDate'],
    [!!start && !!end && start > end, 'addEvent.errors.endDateGreaterThanStartDate'],
    [!event.inquiryDateTypeValue, 'addEvent.errors.enquiryAllowedTill'],
    [!idOf(event.modelCodeNameTypeValue), 'addEvent.errors.modelCodeName', 'modelCodeNameTypeValue'],
    [
      isRequired('ADD_EVENT_VARIANT') && !idOf(event.variantCodeNameTypeValue),
      'addEvent.errors.variantCodeName',
    ],
  ]);
}
