import { memo } from 'react';
import { View } from 'react-native';
import { Loader } from '@/widgets/states/Loader';
import { lightTheme } from '@/widgets/theme/theme';

export const TableLoading = memo(function TableLoading({ isFooter = false }: { isFooter?: boolean }) {
  const { xl, md } = lightTheme.margins;
  return (
    <View style={{ alignItems: 'center', marginVertical: isFooter ? md : xl }}>
      <Loader size="small" />
    </View>
  );
});
