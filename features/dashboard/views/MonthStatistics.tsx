import { type ReactNode } from 'react';
import { View } from 'react-native';
import { Conversions } from '@/features/dashboard/panels/Conversions';
import { Targets } from '@/features/dashboard/panels/Targets';
import { t } from '@/i18n/i18n';
import { sideBySide } from '@/widgets/layout/sideBySide';
import { ErrorBoundaries } from '@/widgets/states/ErrorBoundary';
import { DashbaordHeading } from './DashbaordHeading';

type MonthStatisticsProps = {
  /** Shown above the month's statistics */
  children?: ReactNode;
};

/** The month's statistics, for managers and team leaders. */
export const MonthStatistics = ({ children }: MonthStatisticsProps) => (
  <>
    <DashbaordHeading title={t('dashboard.headings.statistics')} />
    <ErrorBoundaries>{children}</ErrorBoundaries>
    <View style={sideBySide.row}>
      <ErrorBoundaries>
        <Targets />
        <Conversions />
      </ErrorBoundaries>
    </View>
  </>
);
