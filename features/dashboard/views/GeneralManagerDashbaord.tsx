import { type ReactElement, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { type DashboardScreen } from '@/features/dashboard/createDashboard';
import { narrowestPanel } from '@/widgets/layout/sideBySide';
import { useIsLow } from '@/widgets/theme/useResponsiveLayout';
import { AcrossOutletInfo } from './AcrossOutletInfo';
import { DashboardRows } from './DashboardRows';
import { DuplicateLeadCard } from './DuplicateLeadCard';
import { FollowUpDay } from './FollowUpDay';
import { GeneralMangerTab } from './GeneralMangerTab';
import { MonthStatistics } from './MonthStatistics';
import { TopPanels } from './TopPanels';

type GeneralManagerDashbaordProps = { dashboard: DashboardScreen };

export function GeneralManagerDashbaord({ dashboard }: GeneralManagerDashbaordProps) {
  const tab = usePart(dashboard.state, state => state.generalManagerTabType);
  const [isInfoShown, setIsInfoShown] = useState(true);
  const hasWidth = useWindowDimensions().width >= 2 * narrowestPanel;
  const isTablet = !useIsLow() && hasWidth;
  const isGeneral = tab === 'GENERAL';

  const tabWithHeading = (
    <>
      <GeneralMangerTab
        generalManagerTabType={tab}
        onGeneralManagerTabChange={dashboard.onGeneralManagerTabChange}
      />
      {isGeneral && <FollowUpDay dashboard={dashboard} />}
      {!isGeneral && isInfoShown && <AcrossOutletInfo onClose={() => setIsInfoShown(false)} />}
    </>
  );
  const rowsUnder = (header: ReactElement, columns?: number) => (
    <DashboardRows
      columns={columns}
      dashboard={dashboard}
      header={header}
      list={dashboard.replicatedLeads}
      renderRow={customer => <DuplicateLeadCard customer={customer} />}
      showsRows={!isGeneral}
    />
  );

  if (isTablet && !isGeneral) {
    // On a tablet, the tabs and the list of customers with leads at several outlets take the right half of the screen.
    return (
      <View style={styles.halves}>
        <ScrollView style={styles.half}>
          <TopPanels dashboard={dashboard} />
        </ScrollView>
        <View style={styles.half}>{rowsUnder(tabWithHeading, 1)}</View>
      </View>
    );
  }
  return rowsUnder(
    <>
      <TopPanels dashboard={dashboard}>{tabWithHeading}</TopPanels>
      {isGeneral && <MonthStatistics />}
    </>,
  );
}

const styles = StyleSheet.create({ halves: { flex: 1, flexDirection: 'row' }, half: { flex: 1 } });
