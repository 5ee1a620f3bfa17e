import { View } from 'react-native';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { OfflineCover } from '@/widgets/states/OfflineCover';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { useDashboard } from './useDashboard';
import { Dashboard as DashboardOfRole } from './views/Dashboard';

/** The home screen: tasks that are due, and the month's results. */
export function Dashboard() {
  const dashboard = useDashboard();
  return (
    <View style={globalStyles.container} testID="dashboard">
      <DashboardOfRole dashboard={dashboard} />
      <ChatBot bottom={30} right={20} />
      <OfflineCover />
    </View>
  );
}
