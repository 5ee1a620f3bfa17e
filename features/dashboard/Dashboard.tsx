import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store/store';
import { ChatBot } from '@/widgets/ChatBot';
import { NoInternet } from '@/widgets/NoInternet';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { useDashboard } from './useDashboard';
import { Dashboard as DashboardOfRole } from './views/Dashboard';

/** The home screen: what is due, and how the month goes. */
export function Dashboard() {
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const view = useDashboard();
  return (
    <View style={globalStyles.container}>
      <DashboardOfRole {...view} />
      <ChatBot bottom={30} right={20} />
      {!isInternetAvailable && (
        // Over the screen, which keeps its place: connections come and go.
        <View style={StyleSheet.absoluteFill}>
          <NoInternet />
        </View>
      )}
    </View>
  );
}
