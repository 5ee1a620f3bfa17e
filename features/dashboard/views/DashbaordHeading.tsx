import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { Text } from '@/widgets/theme/Text';

export const DashbaordHeading = ({ title }: { title: string }) =>
  isFeatureEnabledGrowthBook('VIEW_PERFORMANCE_BUTTON_DASHBOARD') && (
    <Text
      accessibilityRole="header"
      style={{ paddingHorizontal: 20, paddingTop: 20 }}
      variant="h3"
      weight="bold"
    >
      {title}
    </Text>
  );
