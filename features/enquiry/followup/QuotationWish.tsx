import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { TickField } from '@/widgets/form/TickField';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { WarningDiamond } from './WarningDiamond';

/** Lets the user send a quotation with the enquiry, and shows whether the quotation has been filled in yet. */
export function QuotationWish() {
  const { followupInformation, onFollowupInformationChange } = useCreateEnquiry();
  const isWanted = usePart(followupInformation, state => state.isQuotationToBeSent);
  const isMade = usePart(followupInformation, state => !!state.quotationDetails);
  return (
    <>
      <TickField
        section={followupInformation}
        onChange={onFollowupInformationChange}
        name="isQuotationToBeSent"
        label={t('createEnquiry.followUpInformation.placeholders.enableQuotationButton')}
        testID="followup-information-send-quotation-checkbox"
      />
      {isWanted && (
        <>
          <Button
            buttonRounded="sm"
            onPress={() => onFollowupInformationChange('SHOW_QUOTATION', true)}
            style={styles.button}
            testID="add-quotation-button"
          >
            {t('createEnquiry.followUpInformation.placeholders.addQuotationButton')}
          </Button>
          <View style={styles.state}>
            {isMade ? (
              <ExpoIcons
                color={lightColors.success}
                iconName="checkmark-circle"
                iconSize={18}
                iconType="Ionicons"
                testID="checkmark-circle-icon"
              />
            ) : (
              <WarningDiamond
                backgroundColor={lightColors.amber}
                iconSize={14}
                size={18}
                testID="followupinformation-warning-icon"
              />
            )}
            <Text style={styles.text} variant="h5">
              {isMade
                ? t('createEnquiry.followUpInformation.placeholders.quotationSettingSuccess')
                : t('createEnquiry.followUpInformation.errors.quotationSettingWarning')}
            </Text>
          </View>
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start' },
  state: { flexDirection: 'row', alignItems: 'center', gap: space.md, paddingHorizontal: space.sm },
  text: { flexShrink: 1 },
});
