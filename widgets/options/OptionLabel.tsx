import { StyleSheet, View } from 'react-native';
import { isSvgIcon, SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { type OptionDialogItem } from './optionDialogItem';

export const ENTRY_HEIGHT = 38;

type OptionLabelProps = { item: OptionDialogItem; isEmphasised?: boolean };

export const OptionLabel = ({ item: { icon, label }, isEmphasised = false }: OptionLabelProps) => (
  <View style={styles.row}>
    {icon && isSvgIcon(icon) && <SvgIcon height={18} icon={icon} width={18} />}
    <Text
      color={isEmphasised ? lightColors.primary : lightColors.black}
      style={styles.label}
      variant="h5"
      weight={isEmphasised ? 'bold' : 'regular'}
    >
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md, minHeight: ENTRY_HEIGHT },
  label: { flexShrink: 1 },
});
