/*
 * Shows two follow-up histories behind a tab strip, one for the enquiry and one for the
 * pre-booking. The route's parameters supply the ids to load and decide which tab opens first.
 * Each tab has its own resource, and the chosen tab only selects which of the two is rendered as a
 * list of cards.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { isOn } from '@/core/settings/remoteSettings';
import { HistoryPage } from '@/features/followups/histories/HistoryPage';
import { t } from '@/i18n/i18n';
import { type ServiceResult } from '@/services/serviceResult';
import { type FollowupHistoryRow } from '@/services/zep/followupPairing';
import { fetchEnquiryFollowupHistory, fetchPrebookingFollowupHistory } from '@/services/zep/histories';
import { TabStrip } from '@/widgets/layout/TabStrip';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { useResource } from '@/widgets/resource/useResource';
import { EmptyList } from '@/widgets/states/EmptyList';
import { Text } from '@/widgets/theme/Text';
import { FollowupHistoryCard } from './FollowupHistoryCard';

type HistoryTab = 'ENQUIRY' | 'PREBOOKING';

/**
 * These values come from the route as text and aren't checked at runtime, so each one may be
 * missing.
 */
type HistoryRoute = {
  /** Whether the page was opened from an enquiry or from a pre-booking */
  from?: HistoryTab;
  enquiryId?: string;
  prebookingId?: string;
  /** The enquiry and pre-booking numbers that users see instead of the database ids */
  leadEnquiryId?: string;
  leadPreBookingId?: string;
};

/**
 * Stands in for a request when there is no id or the pre-booking history is switched off. It
 * succeeds with no rows, so the tab shows the empty list and not an error.
 */
const nothing = async (): Promise<ServiceResult<FollowupHistoryRow[]>> => ({ error: false, data: [] });

/** Shows the planned and the actual follow-ups of an enquiry and of its pre-booking. */
export function FollowupHistory() {
  const { from, enquiryId, prebookingId, ...numbers } = useLocalSearchParams<HistoryRoute>();
  // Both switches must be on. Otherwise the pre-booking tab isn't offered and its history isn't
  // fetched.
  const hasPrebookings = isOn('PREBOOKING') && isOn('PREBOOKING_FOLLOWUP_HISTORY');
  const isFromPrebooking = from === 'PREBOOKING';
  // The origin counts only for the first render; later the user's choice decides. If the page is
  // opened from a pre-booking while that history is switched off, it starts on ENQUIRY, because no
  // tab would match PREBOOKING.
  const [tab, setTab] = useState<HistoryTab>(isFromPrebooking && hasPrebookings ? 'PREBOOKING' : 'ENQUIRY');
  // Hooks must run in the same order on every render, so both resources are always created and the
  // check for an id is inside the loader.
  const enquiry = useResource(() => (enquiryId ? fetchEnquiryFollowupHistory(enquiryId) : nothing()));
  const prebooking = useResource(() =>
    prebookingId && hasPrebookings ? fetchPrebookingFollowupHistory(prebookingId) : nothing(),
  );

  // The keys of the cards contain the tab as well as the position. Without the tab, React would
  // reuse a card for the other history, and an open test drive dialog would stay open over a
  // different entry.
  const shown = tab === 'ENQUIRY' ? enquiry : prebooking;
  return (
    <HistoryPage testID="followup-history">
      {isFromPrebooking && isOn('VIEW_PREBOOKING_ID') && (
        <Text weight="bold">{tab === 'ENQUIRY' ? numbers.leadEnquiryId : numbers.leadPreBookingId}</Text>
      )}
      <TabStrip
        onChange={setTab}
        otherWeight="regular"
        places={2}
        shown={tab}
        tabs={[
          { type: 'ENQUIRY', label: t('followUpsHistory.headings.enquiryDetails') },
          ...(hasPrebookings
            ? [{ type: 'PREBOOKING' as const, label: t('followUpsHistory.headings.prebookingDetails') }]
            : []),
        ]}
        testID="history-tab"
      />
      <ResourceView of={shown}>
        {entries =>
          entries.length === 0 ? (
            <EmptyList />
          ) : (
            entries.map((entry, place) => (
              <FollowupHistoryCard
                entry={entry}
                isLast={place === entries.length - 1}
                key={`${tab} ${place}`}
              />
            ))
          )
        }
      </ResourceView>
    </HistoryPage>
  );
}
