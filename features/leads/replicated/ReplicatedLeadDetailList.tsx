import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getFormattedDateTimeWithoutConvertingTimeZone } from '@/core/dates/dates';
import { goBack } from '@/core/screen/goBack';
import { usePart } from '@/core/screen/screenStore';
import { type DuplicateLead } from '@/core/store/app';
import { useAppSelector } from '@/core/store/store';
import { refusalOf } from '@/features/leads/allowedActions';
import { openEnquiryDetails } from '@/features/leads/openEnquiryDetails';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { DottedDivider } from '@/widgets/cards/DottedDivider';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { useWayOut } from '@/widgets/form/useWayOut';
import { TickBox } from '@/widgets/inputs/TickBox';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { useLoad } from '@/widgets/resource/useResource';
import { EmptyList } from '@/widgets/states/EmptyList';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { LabelValuePairHorizontal } from '@/widgets/values/LabelValuePairHorizontal';
import { ReplicatedLeadRequestToLostConfirmationModal } from './ReplicatedLeadRequestToLostConfirmationModal';
import { createReplicatedLeads, type ReplicatedLeads } from './replicatedLeads';

/** Lists one customer's leads at several outlets, so that the user can ask to mark the superfluous ones as lost. */
export function ReplicatedLeadDetailList() {
  const leads = useAppSelector(state => state.app.replicatedLeadDetails);
  const leave = useWayOut();
  const [replicated] = useState(() => createReplicatedLeads(() => leave(goBack)));
  useLoad(replicated.lists);
  return (
    <View style={[globalStyles.fill, globalStyles.grayBackground, styles.page]}>
      <CardContainer containerStyle={styles.card} useView>
        <View style={styles.line}>
          <Text weight="bold">{t('replicatedLeads.headings.replicatedLeads')}</Text>
          <View style={styles.badge}>
            <Text color={lightColors.white} testID="replicated-leads-count" variant="h6">
              {leads.length}
            </Text>
          </View>
        </View>
        <ScrollViewWrapper testID="replicated-leads">
          {leads.length === 0 && <EmptyList />}
          {leads.map(lead => (
            <ReplicatedLead key={lead._id} lead={lead} replicated={replicated} />
          ))}
        </ScrollViewWrapper>
      </CardContainer>
      <Button
        buttonColorVariant="primaryRed"
        buttonRounded="sm"
        onPress={replicated.onRequestToLostClick}
        testID="replicated-leads-request-to-lost"
      >
        {t('enquiryDetailsthreeDotButton.headings.requestToLost')}
      </Button>
      <ReplicatedLeadRequestToLostConfirmationModal replicated={replicated} />
    </View>
  );
}

function ReplicatedLead({ lead, replicated }: { lead: DuplicateLead; replicated: ReplicatedLeads }) {
  const isTicked = usePart(replicated.data, state => state.ids.includes(lead._id));
  const isClosed = refusalOf('REQUEST_TO_LOST_SIMPLIFIED', lead) !== undefined;
  return (
    <View style={styles.lead}>
      <View style={styles.line}>
        <TickBox
          accessibilityLabel={lead.enquiry_id}
          checked={isTicked}
          color={isClosed ? lightColors.grey8 : undefined}
          disabled={isClosed}
          onChange={() => replicated.onChange('TICK', lead._id)}
          testID="replicated-lead-tick"
        />
        <Pressable
          accessibilityRole="link"
          hitSlop={space.md}
          onPress={() => openEnquiryDetails(lead._id)}
          style={globalStyles.fill}
          testID="replicated-lead-number"
        >
          <Text style={globalStyles.textLink}>{lead.enquiry_id}</Text>
        </Pressable>
        {lead.lead_status ? <StatusChip status={lead.lead_status} statusId={lead.status} /> : null}
      </View>
      {facts(lead).map(([label, value]) => (
        <LabelValuePairHorizontal key={label} label={label} showDottedLine={false} value={value} />
      ))}
      <DottedDivider />
    </View>
  );
}

const facts = (lead: DuplicateLead) =>
  [
    [t('replicatedLeads.placeholders.outletId'), lead.outlet_id],
    [t('replicatedLeads.placeholders.carModel'), lead.model],
    [
      t('replicatedLeads.placeholders.dateOfCreation'),
      getFormattedDateTimeWithoutConvertingTimeZone(lead.submitted_on),
    ],
    [t('replicatedLeads.placeholders.AssignedTo'), lead.owner_name],
  ] as const;

const styles = StyleSheet.create({
  page: { padding: space.lg, gap: space.md },
  card: { flex: 1, gap: space.md, marginVertical: 0, padding: space.lg },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  badge: {
    minWidth: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.sm,
    borderRadius: 12,
    backgroundColor: lightColors.primary,
  },
  lead: { gap: space.md, paddingTop: space.md },
});
