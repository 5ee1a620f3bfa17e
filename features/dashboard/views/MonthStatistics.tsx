import { Conversions } from '@/features/dashboard/panels/Conversions';
import { Targets } from '@/features/dashboard/panels/Targets';
import { type DashboardView } from '@/features/dashboard/useDashboard';
import { t } from '@/i18n/i18n';
import { DashbaordHeading } from './DashbaordHeading';

/** How the month goes, for those who lead others. */
export const MonthStatistics = ({ targetConversionData }: DashboardView) => (
  <>
    <DashbaordHeading title={t('dashboard.headings.statistics')} />
    <Targets targetConversionData={targetConversionData} />
    <Conversions targetConversionData={targetConversionData} />
  </>
);
