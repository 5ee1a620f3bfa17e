import { StyleSheet, View } from 'react-native';
import { getFormattedDateTimeWithoutConvertingTimeZone } from '@/core/dates/dates';
import { type OfflineEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { concatenateName } from '@/core/people/people';
import { useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { CardList } from '@/widgets/cards/CardList';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { LabelValueGrid } from '@/widgets/values/LabelValueGrid';

/** Replaces a screen while there is no network, and shows the enquiries that are waiting to be sent. */
export function NoInternet() {
  const queue = useAppSelector(state => state.localData.localSavedEnquiry);
  return (
    <ScrollViewWrapper bounces={false} contentContainerStyle={styles.page} testID="no-internet">
      <ExpoIcons
        color={lightColors.primary}
        iconName="wifi-strength-1-alert"
        iconSize={128}
        iconType="MaterialCommunityIcons"
      />
      <Text accessibilityRole="header" variant="h2" weight="bold">
        {t('noInternet.headings.noInternet')}
      </Text>
      <Text style={styles.explanation}>{t('noInternet.placeholders.noInternet')}</Text>
      {queue.map(({ id, data }) => (
        <QueuedEnquiryCard enquiry={data} key={id} />
      ))}
    </ScrollViewWrapper>
  );
}

const QueuedEnquiryCard = ({ enquiry }: { enquiry: OfflineEnquiryPayload }) => (
  <CardList useView>
    <View style={styles.card}>
      <Text weight="bold">{concatenateName(enquiry.first_name, enquiry.middle_name, enquiry.last_name)}</Text>
      <LabelValueGrid
        values={[
          { label: t('enquiryList.labels.source'), value: enquiry.lead_source },
          { label: t('enquiryList.labels.model'), value: enquiry.model },
          {
            label: t('enquiryList.labels.nextFollowUp'),
            value: getFormattedDateTimeWithoutConvertingTimeZone(
              enquiry.email_reminder_date,
              'DATE_WITH_TIME',
            ),
          },
          { label: t('enquiryList.labels.nextStage'), value: enquiry.next_followup_stage },
          { label: t('enquiryList.labels.noOfFollowUp'), value: '0' },
          { label: t('enquiryList.labels.salesExecutive'), value: enquiry.owner_name },
        ]}
      />
    </View>
  </CardList>
);

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 12,
    padding: space.lg,
    backgroundColor: lightColors.background,
  },
  explanation: { textAlign: 'center', maxWidth: 480, marginBottom: 12 },
  card: { gap: 12 },
});
