import { StyleSheet, View } from 'react-native';
import { getFormattedDateTimeWithoutConvertingTimeZone } from '@/core/dates/dates';
import { concatenateName } from '@/core/people/people';
import { openOnce } from '@/core/screen/openOnce';
import { openEnquiryDetails } from '@/features/leads/openEnquiryDetails';
import { t } from '@/i18n/i18n';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { DialogWindow } from '@/widgets/modals/DialogWindow';
import { Divider } from '@/widgets/theme/Divider';
import { ExpoIcons, type ExpoIconType } from '@/widgets/theme/ExpoIcons';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { type Appointment } from './appointments';

type AppointmentDialogProps = { appointment: Appointment; onClose: () => void };

export const AppointmentDialog = ({ appointment, onClose }: AppointmentDialogProps) => (
  <DialogWindow containerStyle={styles.card} onClose={onClose} testID="appointment-dialog">
    <View style={globalStyles.flexRowAlignCenterJustifyBetween}>
      <Text accessibilityRole="header" weight="bold">
        {t(
          appointment.is_appointment === 1 ? 'dashboard.headings.appointment' : 'dashboard.headings.followup',
        )}
      </Text>
      <View style={styles.actions}>
        <ExpoIcons
          accessibilityLabel={t('enquiryDetailsthreeDotButton.headings.enquiryDetails')}
          iconName="eye"
          iconType="FeatherIcons"
          onPress={() => {
            onClose();
            openEnquiryDetails(appointment._id);
          }}
          testID="appointment-details"
        />
        <ExpoIcons
          accessibilityLabel={t('enquiryDetails.headings.editEnquiry')}
          iconName="edit"
          iconType="FeatherIcons"
          onPress={() => {
            onClose();
            openOnce({ pathname: '/(protectedStack)/update-enquiry/[id]', params: { id: appointment._id } });
          }}
          testID="appointment-edit"
        />
        <ExpoIcons
          accessibilityLabel={t('common.actions.smallClose')}
          iconName="x"
          iconType="FeatherIcons"
          onPress={onClose}
          testID="appointment-close"
        />
      </View>
    </View>
    <Divider />
    <View style={styles.facts}>
      <Text color={lightColors.grey2} variant="h6">
        {appointment.enquiry_id}
      </Text>
      <View style={styles.fact}>
        <Fact
          icon="user"
          text={concatenateName(appointment.first_name, appointment.middle_name, appointment.last_name)}
        />
        <StatusChip status={appointment.lead_status} statusId={appointment.status} />
      </View>
      <View style={styles.time}>
        <Text color={lightColors.grey2} variant="h6">
          {t('dashboard.headings.nextFollowupDateTime')}
        </Text>
        <Fact
          icon="calendar"
          text={getFormattedDateTimeWithoutConvertingTimeZone(appointment.reminder, 'DATE_WITH_TIME')}
        />
      </View>
      <View style={styles.plan}>
        <Fact icon="phone" text={appointment.next_followup_mode} />
        <Fact icon="car-outline" iconType="Ionicons" text={appointment.model} />
        <Fact icon="flag" text={appointment.next_followup_stage} />
      </View>
    </View>
  </DialogWindow>
);

type FactProps = { icon: string; iconType?: ExpoIconType; text?: string };

const Fact = ({ icon, iconType = 'FeatherIcons', text }: FactProps) =>
  !!text && (
    <View style={styles.fact}>
      <ExpoIcons color={lightColors.primary} iconName={icon} iconSize={16} iconType={iconType} />
      <Text style={globalStyles.textShrink} variant="h5">
        {text}
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  card: { width: 500, paddingHorizontal: 20 },
  actions: { flexDirection: 'row', gap: 20 },
  facts: { gap: 12 },
  time: { gap: 4 },
  fact: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  plan: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 8 },
});
