import { memo } from 'react';
import { View } from 'react-native';
import { Text } from '@/widgets/theme/Text';
import { lightColors, lightTheme } from '@/widgets/theme/theme';

export const TableEmpty = memo(function TableEmpty({ message }: { message: string }) {
  return (
    <View style={{ alignItems: 'center', marginVertical: 2 * lightTheme.margins.xl }}>
      <Text variant="h5" color={lightColors.grey5} style={{ textAlign: 'center' }}>
        {message}
      </Text>
    </View>
  );
});
