import { isPrebookingFieldRequired } from '@/core/settings/remoteSettings';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { Step } from '@/features/prebookings/wizard/steps';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { DateField } from '@/widgets/form/DateField';
import { FormPage } from '@/widgets/form/FormPage';
import { TextField } from '@/widgets/form/TextField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { TentativeDeliveryDate } from './TentativeDeliveryDate';

/**
 * The follow-up step, with the delivery date and the plan for the next follow-up. When a stored pre-booking is edited,
 * this plan can't be changed.
 */
export function FollowupInformation() {
  const { entry, forms, followupInformation, onFollowupInformationChange, onNextFollowupDateTimeClick } =
    useCreatePrebooking();
  const { isShown } = entry.fields;
  const section = { section: followupInformation, onChange: onFollowupInformationChange };
  const plan = { ...section, disabled: entry.isEdit };
  return (
    <FormPage lists={forms[Step.FOLLOWUP].lists} testID="prebooking-followup-information-container">
      <AdaptiveGrid>
        {isShown('TENTATIVE_DELIVERY_DATE') && (
          <TentativeDeliveryDate testID="prebooking-followup-information-tentative-delivery-date" />
        )}
        {isShown('FOLLOWUP_STATUS') && (
          <ChoiceField
            {...section}
            disabled
            label={t('createEnquiry.followUpInformation.placeholders.status')}
            mandatory={isPrebookingFieldRequired('FOLLOWUP_STATUS')}
            name="statusValue"
            options="statusList"
            testID="prebooking-followup-information-status-dropdown"
          />
        )}
        {isShown('NEXT_FOLLOW_UP_MODE') && (
          <ChoiceField
            {...plan}
            label={t('createEnquiry.followUpInformation.placeholders.nextFollowUpMode')}
            mandatory={isPrebookingFieldRequired('NEXT_FOLLOW_UP_MODE')}
            name="nextFollowUpModeValue"
            options="nextFollowUpModeList"
            testID="prebooking-followup-information-next-follow-up-mode-dropdown"
          />
        )}
        {isShown('NEXT_FOLLOW_UP_STAGE') && (
          <ChoiceField
            {...plan}
            label={t('createEnquiry.followUpInformation.placeholders.nextFollowUpStage')}
            mandatory={isPrebookingFieldRequired('NEXT_FOLLOW_UP_STAGE')}
            name="nextFollowUpStageValue"
            options="nextFollowUpStageList"
            testID="prebooking-followup-information-next-follow-up-stage-dropdown"
          />
        )}
        {isShown('NEXT_FOLLOWUP_DATE_AND_TIME') && (
          <DateField
            {...plan}
            kind="DATE_WITH_TIME"
            label={t('addFollowUps.placeholders.nextFollowUpDateAndTime')}
            mandatory={isPrebookingFieldRequired('NEXT_FOLLOWUP_DATE_AND_TIME')}
            name="nextFollowUpDateTime"
            onChange={(_, moment) => plan.onChange('NEXT_FOLLOWUP_DATE_AND_TIME', moment)}
            onPress={onNextFollowupDateTimeClick}
            testID="prebooking-followup-information-next-follow-up-date-and-time"
          />
        )}
        {isShown('COMMENT') && (
          <TextField
            {...plan}
            label={t('createEnquiry.followUpInformation.placeholders.Comment')}
            mandatory={isPrebookingFieldRequired('COMMENT')}
            name="comment"
            testID="prebooking-followup-information-comment-input"
          />
        )}
      </AdaptiveGrid>
    </FormPage>
  );
}
