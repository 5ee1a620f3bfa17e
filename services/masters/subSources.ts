import { type SourceFields } from '@/core/enquiry/enquiryFields';
import { Config } from '@/core/settings/config';
import { type LeadSource } from '@/core/store/localData';
import { idOf, type OptionItem, type SelectionValue, textOf } from '@/core/values/selection';

/**
 * Returns the choices that narrow down a lead's source: its sub-sources, or the events if the source is an event. Null
 * if there is nothing to choose.
 */
export function subSourcesOf<Events extends OptionItem[] | undefined>(
  source: LeadSource | null | undefined,
  events: Events,
): Events | OptionItem[] | null {
  return source?._id === Config.EVENT_SUB_SOURCE_ID ? events : (source?.subSourceList ?? null);
}

type ChosenSource = { sourceValue: SelectionValue | null; leadSubSourceValue: SelectionValue | null };

/**
 * Returns a lead's source as the services expect it. If the source is an event, the event is sent in separate fields.
 */
export function sourceFields({ sourceValue, leadSubSourceValue }: ChosenSource): SourceFields {
  const source = { lead_source_id: idOf(sourceValue), lead_source: textOf(sourceValue) };
  const [id, text] = [idOf(leadSubSourceValue), textOf(leadSubSourceValue)];
  return source.lead_source_id === Config.EVENT_SUB_SOURCE_ID
    ? { ...source, lead_source_event_id: id, lead_source_event_name: text }
    : { ...source, lead_sub_source_id: id, lead_sub_source_name: text };
}
