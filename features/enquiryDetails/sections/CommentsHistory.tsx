import { StyleSheet, View } from 'react-native';
import { getFormattedDateTimeWithoutConvertingTimeZone } from '@/core/dates/dates';
import { usePart } from '@/core/screen/screenStore';
import { type EnquiryDetailsScreen } from '@/features/enquiryDetails/createEnquiryDetails';
import { t } from '@/i18n/i18n';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { Figure } from '@/widgets/figures/Figure';
import { Loader } from '@/widgets/states/Loader';
import { Divider } from '@/widgets/theme/Divider';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';

/** The section with the comments of the follow-ups. */
export function CommentsHistory({ details }: { details: EnquiryDetailsScreen }) {
  const commentsHistory = usePart(details.state, state => state.commentsHistory);
  const isLoading = usePart(details.surroundings.standings, ({ comments = 'asked' }) => comments === 'asked');
  return (
    <AccordianBox testID="enquiry-comments" title={t('enquiryDetails.headings.commentsHistory')}>
      {isLoading && <Loader />}
      {!isLoading && commentsHistory.length === 0 && (
        <Figure figures={details.surroundings} names={['comments']} style={styles.nothing}>
          <Text variant="h5">N/A</Text>
        </Figure>
      )}
      {commentsHistory.map(({ _id, comments, followup_owner_name, created_at }) => (
        <View key={_id} style={styles.comment}>
          <Line label={t('enquiryDetails.headings.comment')} text={comments} />
          <Line label={t('enquiryDetails.headings.createdBy')} text={followup_owner_name} />
          <Line
            label={t('enquiryDetails.headings.createdAt')}
            text={getFormattedDateTimeWithoutConvertingTimeZone(created_at, 'DATE_WITH_TIME')}
          />
          <Divider />
        </View>
      ))}
    </AccordianBox>
  );
}

const Line = ({ label, text }: { label: string; text?: string }) => (
  <Text variant="h5">
    {label}: {text || 'N/A'}
  </Text>
);

const styles = StyleSheet.create({
  nothing: { paddingVertical: space.md },
  comment: { gap: space.sm, paddingTop: space.md },
});
