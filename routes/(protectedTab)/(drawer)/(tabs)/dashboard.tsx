import { View } from 'react-native';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { TopHeaderV2 } from '@/widgets/TopHeaderV2';

export default function Dashboard() {
  return (
    <View style={globalStyles.container}>
      <TopHeaderV2 showGreetings showNotificationButton showDivider />
    </View>
  );
}
