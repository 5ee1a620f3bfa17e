import { type SourceFields } from '@/core/enquiry/enquiryFields';
import { Config } from '@/core/settings/config';
import { type LeadSource } from '@/core/store/localData';
import { idOf, type OptionItem, type SelectionValue, textOf } from '@/core/values/selection';

/** What a source of leads is narrowed down to: its own parts, or the events. Null when there is nothing to choose. */
export function subSourcesOf<Events extends OptionItem[] | undefined>(
  source: LeadSource | null | undefined,
  events: Events,
): Events | OptionItem[] | null {
  return source?._id === Config.EVENT_SUB_SOURCE_ID ? events : (source?.subSourceList ?? null);
}

type ChosenSource = { sourceValue: SelectionValue | null; leadSubSourceValue: SelectionValue | null };

/** A lead's source as the services take it: an event has fields of its own. */
export function sourceFields({ sourceValue, leadSubSourceValue }: ChosenSource): SourceFields {
  const source = { lead_source_id: idOf(sourceValue), lead_source: textOf(sourceValue) };
  const [id, text] = [idOf(leadSubSourceValue), textOf(leadSubSourceValue)];
  return source.lead_source_id === Config.EVENT_SUB_SOURCE_ID
    ? { ...source, lead_source_event_id: id, lead_source_event_name: text }
    : { ...source, lead_sub_source_id: id, lead_sub_source_name: text };
}
