import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { goBack } from '@/core/screen/goBack';
import { type FollowupRoute } from '@/features/followups/followupRoute';
import { t } from '@/i18n/i18n';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { DateField } from '@/widgets/form/DateField';
import { FormPage } from '@/widgets/form/FormPage';
import { useWayOut } from '@/widgets/form/useWayOut';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { DialogButtons } from '@/widgets/modals/DialogButtons';
import { AfterFirstAnswer } from '@/widgets/reading/ReadingArea';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { CurrentFollowup } from './CurrentFollowup';
import { createFollowupForm } from './followupForm';
import { FollowupLead } from './FollowupLead';
import { NextFollowup } from './NextFollowup';

type GeneralFollowupProps = { setFollowupType: (type: 'TEST_DRIVE_FOLLOWUP') => void };

export function GeneralFollowup({ setFollowupType }: GeneralFollowupProps) {
  const route = useLocalSearchParams<FollowupRoute>();
  const leaveOnce = useWayOut();
  const [form] = useState(() =>
    createFollowupForm(route, {
      startTestDrive: () => setFollowupType('TEST_DRIVE_FOLLOWUP'),
      leave: () => leaveOnce(goBack),
    }),
  );

  return (
    <View style={globalStyles.container}>
      <FormPage lists={form.lists} testID="add-followup-form">
        <AfterFirstAnswer of={form.lists}>
          <FollowupLead section={form.data} />
          <AdaptiveGrid>
            <DateField
              section={form.data}
              onChange={form.onAddFollowupDataChange}
              name="likelyPurchaseDate"
              label={t('addFollowUps.placeholders.likelyPurchaseDate')}
              mandatory
              onPress={form.onLikelyPurchaseDateClick}
              testID="add-followup-likely-purchase-date"
            />
          </AdaptiveGrid>
          <CurrentFollowup form={form} />
          <NextFollowup form={form} />
          <DialogButtons
            back={{
              label: t('addFollowUps.actions.cancel'),
              onPress: goBack,
              testID: 'add-followup-cancel-button',
            }}
            onward={{
              label: t('addFollowUps.actions.submit'),
              onPress: form.onSubmit,
              testID: 'add-followup-submit-button',
            }}
          />
        </AfterFirstAnswer>
      </FormPage>
      <ChatBot />
    </View>
  );
}
