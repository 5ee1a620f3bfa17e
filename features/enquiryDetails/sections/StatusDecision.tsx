import { StyleSheet, View } from 'react-native';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { type EnquiryDetailsScreen } from '@/features/enquiryDetails/createEnquiryDetails';
import { type EnquiryDialog } from '@/features/enquiryDetails/enquiryDetailsState';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { space } from '@/widgets/theme/tokens';

type Answer = { allowedBy: SwitchKey; opens: EnquiryDialog };

/**
 * A manager's possible answers to a request to mark an enquiry as lost or to reopen it. Each answer has its own
 * setting. Answers with the same result share a dialog: rejecting a loss opens the same one as approving a reopening.
 */
const requests: Partial<Record<string, { approve: Answer; reject: Answer }>> = {
  [Config.REQ_LOST_ID]: {
    approve: { allowedBy: 'ENQUIRY_REQUEST_TO_LOST_APPROVE', opens: 'APPROVE_LOST' },
    reject: { allowedBy: 'ENQUIRY_REQUEST_TO_LOST_REJECT', opens: 'REASSIGN_OR_REOPEN' },
  },
  [Config.REQUEST_TO_REOPEN_ID]: {
    approve: { allowedBy: 'ENQUIRY_APPROVE_REQUEST_TO_REOPEN', opens: 'REASSIGN_OR_REOPEN' },
    reject: { allowedBy: 'ENQUIRY_REJECT_REQUEST_TO_REOPEN', opens: 'APPROVE_LOST' },
  },
};

type StatusDecisionProps = { status?: string; details: EnquiryDetailsScreen };

/** Buttons with which a manager approves or rejects a request to mark an enquiry as lost, or to reopen it. */
export function StatusDecision({ status = '', details }: StatusDecisionProps) {
  const request = requests[status];
  if (!request) return null;
  const { approve, reject } = request;
  return (
    <View style={styles.row}>
      {isOn(approve.allowedBy) && (
        <Button
          buttonColorVariant="grey"
          buttonRounded="sm"
          fill
          onPress={() => details.open(approve.opens)}
          testID="enquiry-approve"
        >
          {t('enquiryDetails.actions.approve')}
        </Button>
      )}
      {isOn(reject.allowedBy) && (
        <Button buttonRounded="sm" fill onPress={() => details.open(reject.opens)} testID="enquiry-reject">
          {t('enquiryDetails.actions.reject')}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: space.md } });
