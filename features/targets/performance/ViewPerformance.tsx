import { useIsFocused } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getFormatedDate } from '@/core/dates/dates';
import { isShowroomManger, isTeamLead } from '@/core/people/people';
import { usePart } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { isOn } from '@/core/settings/remoteSettings';
import { useAppSelector } from '@/core/store/store';
import { askForMonth } from '@/features/targets/months';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { DropDown } from '@/widgets/dropdowns/DropDown';
import { FiguresErrorNotice } from '@/widgets/figures/FiguresErrorNotice';
import { ListsNotice } from '@/widgets/form/ListsNotice';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { sideBySide } from '@/widgets/layout/sideBySide';
import { DateInputField } from '@/widgets/pickers/DateInputField';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { createPerformance, type PerformanceScreen } from './createPerformance';
import { PerformanceTable } from './PerformanceTable';

/** Shows how far a month's targets are reached, for the chosen people and models. */
export function ViewPerformance() {
  const [performance] = useState(createPerformance);
  const isFocused = useIsFocused();
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  /** Whether the screen's data has ever been loaded, and whether it was loaded during this visit */
  const loaded = useRef({ ever: false, now: false });
  useEffect(() => {
    const noNetwork = t('noInternet.placeholders.connectToInternet');
    if (!isFocused) loaded.current.now = false;
    else if (isInternetAvailable || !loaded.current.ever) {
      // If only the network connection has returned, keep what the user has chosen. The choices are cleared when the
      // user comes back to the screen.
      void (loaded.current.now ? performance.refresh() : performance.fetchInitialData());
      loaded.current = { ever: true, now: true };
      toast.dismiss(noNetwork);
    } else if (!loaded.current.now) toast.error(noNetwork);
  }, [isFocused, isInternetAvailable, performance]);

  return (
    <View style={globalStyles.container}>
      <ScrollViewWrapper contentContainerStyle={styles.page}>
        <FiguresErrorNotice figures={performance.figures} onRetry={performance.refresh} />
        <View style={[sideBySide.row, styles.panels]}>
          <CardContainer containerStyle={[sideBySide.panel, styles.card]} useView>
            <Text accessibilityRole="header" style={styles.aboveLabel} weight="bold">
              {t('viewPerformance.headings.monthlyTargets')}
            </Text>
            <Filters performance={performance} />
          </CardContainer>
          <CardContainer containerStyle={[sideBySide.panel, styles.card]} useView>
            <Text accessibilityRole="header" weight="bold">
              {t('viewPerformance.headings.targetsvsAchieved')}
            </Text>
            <PerformanceTable performance={performance} />
          </CardContainer>
        </View>
      </ScrollViewWrapper>
      <ChatBot bottom={30} right={20} />
    </View>
  );
}

function Filters({ performance }: { performance: PerformanceScreen }) {
  const { state, models, onMonthChange, onTeamLeadOrSalesExecutiveChange, onModelChange, onClear } =
    performance;
  const { month, memberList, memberValue, modelList, modelValue, savedEnquiryConfiguration } = usePart(
    state,
    all => all,
  );
  const choosesSeveral = isOn('VIEW_PERFORMANCE_MULTI_SELECT_DROPDOWN');
  const choosesSeveralModels = !isOn('DMS');
  const hasModels = isOn('DEFINE_TARGETS_V2')
    ? // Show the model field if targets were set by model, and also as long as a model is chosen.
      savedEnquiryConfiguration?.isModelWiseTarget || !!modelValue?.selectedList.length
    : isOn('MODEL_WISE_TARGET');
  return (
    <>
      <DateInputField
        label={t('viewPerformance.placeholders.selectMonth')}
        onPress={() => askForMonth(month, onMonthChange)}
        testID="performance-month"
        type="MONTH_SELECTION"
        value={getFormatedDate(month.fromDate, 'MONTH_SELECTION')}
      />
      {(isTeamLead() || isShowroomManger()) && (
        <DropDown
          data={memberList}
          hideSelectAll={!choosesSeveral}
          isMultipleSelect={choosesSeveral}
          isSearchEnable={choosesSeveral}
          label={t('defineTargets.placeholders.teamLeadSalesExecutive')}
          onChange={onTeamLeadOrSalesExecutiveChange}
          testID="performance-members"
          value={memberValue ?? null}
        />
      )}
      {hasModels && (
        <>
          <ListsNotice of={models} />
          <DropDown
            data={modelList}
            hideSelectAll={!choosesSeveralModels}
            isMultipleSelect={choosesSeveralModels}
            label={t('defineTargets.placeholders.model')}
            onChange={onModelChange}
            testID="performance-models"
            value={modelValue ?? null}
          />
        </>
      )}
      <Button buttonColorVariant="white" buttonRounded="sm" onPress={onClear} testID="performance-clear">
        {t('viewPerformance.actions.clear')}
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 16, paddingBottom: 90 },
  panels: { alignItems: 'flex-start', gap: 16 },
  card: { width: 'auto', marginVertical: 0, padding: 16, borderRadius: 12 },
  // Leave room for the first field's label, which is on the field's outline.
  aboveLabel: { paddingBottom: space.sm },
});
