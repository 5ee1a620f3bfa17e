import { ActivityIndicator } from 'react-native';
import { lightColors } from '@/widgets/theme/theme';

export function Loader({ size = 'small' }: { size?: 'small' | 'large' }) {
  return <ActivityIndicator color={lightColors.primary} size={size} testID="loader" />;
}
