import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { noShareChoices, type ShareChoices } from '@/core/people/shareChoices';
import { toast } from '@/core/screen/toast';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { postCmpUpdationLink } from '@/services/consents';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { Button } from '@/widgets/buttons/Button';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { passes } from '@/widgets/form/passes';
import { submission } from '@/widgets/form/submission';
import { ShareDialog } from '@/widgets/share/ShareDialog';
import { shareFaults } from '@/widgets/share/shareFaults';
import { ShareViaRows } from '@/widgets/share/ShareViaRows';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';

const offersPhone = () => isOn('SMS_MODULE') && isOn('CMP_UPDATE_SMS_MODULE');

/** Sends the customer a link with which they can change their consents without the app. */
export function ConsentLink({ enquiry, id }: { enquiry?: EnquiryRecord; id: string }) {
  const [isOpen, setOpen] = useState(false);
  const [choices, setChoices] = useState(noShareChoices);
  const change = (changes: Partial<ShareChoices>) => setChoices(before => ({ ...before, ...changes }));
  const open = () => {
    change({ email: enquiry?.Email ?? '', phoneNumber: enquiry?.Phone ?? '' });
    setOpen(true);
  };
  return (
    <CardContainer containerStyle={styles.card} useView>
      <Text weight="bold">{t('enquiryDetails.headings.sendCmpUpdate')}</Text>
      <Button buttonRounded="sm" onPress={open} testID="send-consent-update-link-button">
        {t('enquiryDetails.actions.sendCmpUpdateLink')}
      </Button>
      {isOpen && (
        <SendConsentUpdateLinkModal
          choices={choices}
          enquiryId={id}
          onChange={change}
          onClose={() => setOpen(false)}
        />
      )}
    </CardContainer>
  );
}

type SendConsentUpdateLinkModalProps = {
  enquiryId: string;
  choices: ShareChoices;
  onChange: (changes: Partial<ShareChoices>) => void;
  onClose: () => void;
};

function SendConsentUpdateLinkModal({
  enquiryId,
  choices,
  onChange,
  onClose,
}: SendConsentUpdateLinkModalProps) {
  const [onSendClick] = useState(() =>
    submission(async (chosen: ShareChoices, close: () => void) => {
      if (!passes(shareFaults(chosen, offersPhone(), true))) return;
      const result = await postCmpUpdationLink({
        id: enquiryId,
        ...(chosen.isShareViaEmailSelected && { email: chosen.email.trim() }),
        ...(chosen.isShareViaPhoneSelected && { phone: chosen.phoneNumber }),
      });
      if (result.error) return toast.error(result.message ?? t('common.errors.somethingWrong'));
      if (result.message) toast.success(result.message);
      close();
    }),
  );
  return (
    <ShareDialog
      idPrefix="send-consent-update-link"
      onClose={onClose}
      onSend={() => void onSendClick(choices, onClose)}
      testID="send-consent-update-link-modal"
      title={t('enquiryDetails.actions.sendCmpUpdateLink')}
    >
      <ShareViaRows
        choices={choices}
        idPrefix="send-consent-update-link"
        offersPhone={offersPhone()}
        onChange={onChange}
      />
    </ShareDialog>
  );
}

const styles = StyleSheet.create({ card: { padding: space.lg, gap: space.md } });
