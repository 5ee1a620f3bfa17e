import { type ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { type DashboardScreen } from '@/features/dashboard/createDashboard';
import { homeFigures } from '@/features/dashboard/figures/homeFigures';
import { DashboardHeader } from '@/features/dashboard/tiles/DashboardHeader';
import { FiguresErrorNotice } from '@/widgets/figures/FiguresErrorNotice';
import { narrowestPanel, sideBySide } from '@/widgets/layout/sideBySide';
import { Divider } from '@/widgets/theme/Divider';

type TopPanelsProps = { dashboard: DashboardScreen; children?: ReactNode };

/** Shows the home screen's counts, then the children: below the counts on a phone, beside them on a tablet. */
export function TopPanels({ dashboard, children }: TopPanelsProps) {
  const isNarrow = useWindowDimensions().width < 2 * narrowestPanel;
  return (
    <>
      <FiguresErrorNotice figures={homeFigures} onRetry={dashboard.fetchInitialData} style={notice} />
      <View style={sideBySide.row}>
        <View style={sideBySide.panel}>
          <DashboardHeader />
          {isNarrow && <Divider />}
        </View>
        {children && <View style={sideBySide.panel}>{children}</View>}
      </View>
    </>
  );
}

const notice = { marginTop: 16, marginHorizontal: 20 };
