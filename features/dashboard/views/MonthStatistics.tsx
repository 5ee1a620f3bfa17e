import { type ReactNode } from 'react';
import { Conversions } from '@/features/dashboard/panels/Conversions';
import { Targets } from '@/features/dashboard/panels/Targets';
import { type DashboardView } from '@/features/dashboard/useDashboard';
import { t } from '@/i18n/i18n';
import { DashbaordHeading } from './DashbaordHeading';

type MonthStatisticsProps = DashboardView & {
  /** Stands above the figures. */
  children?: ReactNode;
};

/** How the month goes, for those who lead others. */
export const MonthStatistics = ({ targetConversionData, children }: MonthStatisticsProps) => (
  <>
    <DashbaordHeading title={t('dashboard.headings.statistics')} />
    {children}
    <Targets targetConversionData={targetConversionData} />
    <Conversions targetConversionData={targetConversionData} />
  </>
);
