import { Text } from '@/widgets/theme/Text';

export const ProtectedStackIndex = () => <Text>ProtectedStackIndex</Text>;
