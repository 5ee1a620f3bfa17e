import { Text } from '@/widgets/theme/Text';
export const TopHeaderV2 = (_: Record<string, unknown>) => <Text testID="page-title">header</Text>;
