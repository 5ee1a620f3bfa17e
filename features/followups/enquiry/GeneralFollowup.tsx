import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goBack } from '@/core/screen/goBack';
import { usePart } from '@/core/screen/screenStore';
import { type FollowupRoute } from '@/features/followups/followupRoute';
import { t } from '@/i18n/i18n';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { DateField } from '@/widgets/form/DateField';
import { FormPage } from '@/widgets/form/FormPage';
import { useWayOut } from '@/widgets/form/useWayOut';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { DialogButtons } from '@/widgets/modals/DialogButtons';
import { Loader } from '@/widgets/states/Loader';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { space } from '@/widgets/theme/tokens';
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
  const isFilledIn = usePart(form.data, state => state.isFilledIn);

  return (
    <View style={globalStyles.container}>
      <FormPage lists={form.lists} testID="add-followup-form">
        {isFilledIn ? (
          <>
            <FollowupLead section={form.data} />
            <AdaptiveGrid>
              <DateField
                section={form.data}
                onChange={form.onAddFollowupDataChange}
                name="likelyPurchaseDate"
                label={t('addFollowUps.placeholders.likelyPurchaseDate')}
                mandatory
                onPress={form.onLikelyPurchaseDateClick}
                placeholder="---/--/--"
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
          </>
        ) : (
          <View style={styles.loader}>
            <Loader size="large" />
          </View>
        )}
      </FormPage>
      <ChatBot />
    </View>
  );
}

const styles = StyleSheet.create({ loader: { alignItems: 'center', padding: space.lg } });
