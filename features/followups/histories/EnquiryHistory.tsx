import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { getFormatedDate } from '@/core/dates/dates';
import { generateStarForTextPrivacy } from '@/core/people/people';
import { t } from '@/i18n/i18n';
import { type ServiceResult } from '@/services/serviceResult';
import { type EarlierLead, fetchLeadHistoryList } from '@/services/zep/histories';
import { fetchEnquiryDetails } from '@/services/zep/leads';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { useResource } from '@/widgets/resource/useResource';
import { EmptyList } from '@/widgets/states/EmptyList';
import { LabelValueGrid } from '@/widgets/values/LabelValueGrid';
import { LabelValuePairVertical } from '@/widgets/values/LabelValuePairVertical';
import { HistoryPage } from './HistoryPage';
import { TimelineEntry } from './TimelineEntry';

/** Loads the customer's earlier leads. They are found by the current lead's email address and phone number. */
async function fetLeadHistoryList(id: string): Promise<ServiceResult<EarlierLead[]>> {
  const lead = await fetchEnquiryDetails(id);
  if (lead.error) return lead;
  const { Email: email, Phone: phone } = lead.data?.data ?? {};
  return fetchLeadHistoryList({ id, email, phone });
}

const masked = generateStarForTextPrivacy;

/**
 * Shows the customer's earlier enquiries. The details are masked with stars, because the enquiries may belong to
 * another dealer.
 */
export function EnquiryHistory() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const history = useResource(() => fetLeadHistoryList(id));
  return (
    <HistoryPage testID="enquiry-history">
      <ResourceView of={history}>
        {leads =>
          leads.length === 0 ? (
            <EmptyList />
          ) : (
            leads.map((lead, place) => (
              <TimelineEntry isLast={place === leads.length - 1} key={place} testID="earlier-lead">
                <View style={styles.lead}>
                  <LabelValueGrid
                    values={[
                      {
                        label: t('leadHistory.headings.enquiryDate'),
                        value: getFormatedDate(lead.submitted_on),
                      },
                      { label: t('leadHistory.headings.status'), value: masked(lead.lead_status) },
                    ]}
                  />
                  <LabelValuePairVertical
                    label={t('leadHistory.headings.lastfollowupcomment')}
                    value={masked(lead.comments)}
                  />
                  <LabelValueGrid
                    values={[
                      { label: t('leadHistory.headings.dealercode'), value: masked(lead.outlet_code) },
                      { label: t('leadHistory.headings.outletname'), value: masked(lead.outlet_name) },
                    ]}
                  />
                </View>
              </TimelineEntry>
            ))
          )
        }
      </ResourceView>
    </HistoryPage>
  );
}

const styles = StyleSheet.create({ lead: { gap: 10 } });
