import { Config } from '@/core/settings/config';
import { type LeadSource } from '@/core/store/localData';
import { type OptionItem } from '@/core/values/selection';

/** What a source of leads is narrowed down to: its own parts, or the events. Null when there is nothing to choose. */
export function subSourcesOf<Events extends OptionItem[] | undefined>(
  source: LeadSource | null | undefined,
  events: Events,
): Events | OptionItem[] | null {
  return source?._id === Config.EVENT_SUB_SOURCE_ID ? events : (source?.subSourceList ?? null);
}
