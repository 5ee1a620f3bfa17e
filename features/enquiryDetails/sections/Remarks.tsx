import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { Divider } from '@/widgets/theme/Divider';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { shownValue } from '@/widgets/values/shownValue';

/** Tells whether this market shows the remarks near the top of the page and already expanded. */
export const areRemarksFirst = () => isOn('ENQUIRY_REMARKS_PRIORITY_POSITION');

export function Remarks({ enquiryDetails }: { enquiryDetails: EnquiryRecord }) {
  const remarks = [
    [t('enquiryDetails.headings.distributorRemarks'), enquiryDetails.remark],
    [
      t('enquiryDetails.headings.dealerRemarks'),
      enquiryDetails.last_followup_comment || enquiryDetails.comments,
    ],
    [t('enquiryDetails.headings.customerRemarks'), enquiryDetails.customer_remark],
  ] as const;
  return (
    <AccordianBox
      isExpanded={areRemarksFirst()}
      testID="enquiry-remarks"
      title={t('enquiryDetails.headings.remarks')}
    >
      {remarks.map(([label, text], at) => (
        <Fragment key={label}>
          {at > 0 && <Divider />}
          <View style={styles.remark}>
            <Text variant="h5" weight="bold">
              {label}:
            </Text>
            <Text variant="h5">{shownValue(text)}</Text>
          </View>
        </Fragment>
      ))}
    </AccordianBox>
  );
}

const styles = StyleSheet.create({ remark: { gap: space.sm, paddingVertical: space.md } });
