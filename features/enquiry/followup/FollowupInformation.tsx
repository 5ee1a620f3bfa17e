import { useEffect } from 'react';
import { isOn } from '@/core/settings/remoteSettings';
import { useAppSelector } from '@/core/store/store';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { EnquiryStep } from '@/features/enquiry/wizard/enquiryProgress';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { DateField } from '@/widgets/form/DateField';
import { FormPage } from '@/widgets/form/FormPage';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { CurrentContact } from './CurrentContact';
import { NextContact } from './NextContact';
import { QuotationWish } from './QuotationWish';

/** The wizard step for the purchase date, the current conversation with the customer, and the next follow-up. */
export function FollowupInformation() {
  const { onFollowupShown, forms } = useCreateEnquiry();
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  useEffect(() => {
    if (isInternetAvailable) onFollowupShown();
  }, [isInternetAvailable, onFollowupShown]);
  const isPurchaseSecond = isOn('LIKELY_PURCHASE_DATE_BELOW_CURRENT_FOLLOWUP');
  return (
    <FormPage lists={forms[EnquiryStep.FOLLOWUP].lists} testID="followup-information-form">
      {!isPurchaseSecond && <Purchase />}
      <CurrentContact />
      {isPurchaseSecond && <Purchase />}
      {isOn('ENQUIRY_SEND_QUOTATION') && <QuotationWish />}
      <NextContact />
    </FormPage>
  );
}

/**
 * The fields for the likely purchase date and the enquiry's status. The back end derives the status from the date, so
 * the status is required only with a network.
 */
function Purchase() {
  const { followupInformation, onFollowupInformationChange, openLikelyPurchaseDatePicker } =
    useCreateEnquiry();
  const followup = { section: followupInformation, onChange: onFollowupInformationChange };
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  return (
    <AdaptiveGrid>
      <DateField
        {...followup}
        name="likelyPurchaseDate"
        label={t('createEnquiry.followUpInformation.placeholders.likelyPurchaseDate')}
        mandatory
        onPress={openLikelyPurchaseDatePicker}
        testID="followup-information-likely-purchase-date"
      />
      <ChoiceField
        {...followup}
        name="leadStatusValue"
        options="leadStatusList"
        label={t('createEnquiry.followUpInformation.placeholders.status')}
        mandatory={isInternetAvailable}
        disabled
        testID="followup-information-lead-status-dropdown"
      />
    </AdaptiveGrid>
  );
}
