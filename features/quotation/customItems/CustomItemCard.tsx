import { StyleSheet, View } from 'react-native';
import { countryPriceFormatter } from '@/core/values/numbers';
import { type CustomItem } from '@/features/pricing/priceTotals';
import { t } from '@/i18n/i18n';
import { IconLink } from '@/widgets/buttons/IconLink';
import { Input } from '@/widgets/inputs/Input';
import { Divider } from '@/widgets/theme/Divider';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner, signal, space } from '@/widgets/theme/tokens';

type CustomItemCardProps = { item: CustomItem; index: number; onEdit: () => void; onRemove: () => void };

export function CustomItemCard({ item, index, onEdit, onRemove }: CustomItemCardProps) {
  const amount = countryPriceFormatter(item.amount, true);
  const isAdded = item.type === 'ADD';
  return (
    <View testID="custom-item-card">
      <Divider />
      <View style={styles.header}>
        <Text accessibilityRole="header" weight="bold">
          {`${t('shareQuatation.headings.customItem')} ${index + 1}`}
        </Text>
        <Pressable
          accessibilityLabel={t('shareQuatation.headings.editCustomItem')}
          hitSlop={4}
          onPress={onEdit}
          style={styles.edit}
          testID="edit-custom-item-button"
        >
          <ExpoIcons color={lightColors.white} iconName="edit" iconSize={18} iconType="AntDesign" />
        </Pressable>
      </View>
      <Input
        disabled
        label={t('shareQuatation.placeholders.itemName')}
        placeholder={t('shareQuatation.placeholders.enterItemName')}
        value={item.name}
      />
      <Text color={lightColors.grey4} variant="h6">
        {t('shareQuatation.placeholders.itemNameDescription')}
      </Text>
      <Input disabled label={t('preBooking.alleiedBusiness.placeholders.amount')} value={amount} />
      {item.isTaxIncluded && (
        <Text color={lightColors.grey4} variant="h6">
          {t('shareQuatation.actions.consideredTax')}
        </Text>
      )}
      <View style={styles.foot}>
        <Text style={styles.effect} variant="h5">
          <Text color={isAdded ? signal.fine : signal.alert} variant="h5" weight="bold">
            {`${isAdded ? '+' : '-'}${amount} `}
          </Text>
          {t(
            isAdded
              ? 'shareQuatation.placeholders.addedToTheTotal'
              : 'shareQuatation.placeholders.subtractedFromTheTotal',
          )}
        </Text>
        <IconLink
          color={lightColors.primaryRed}
          icon="delete"
          label={t('shareQuatation.actions.removeItem')}
          onPress={onRemove}
          testID="remove-custom-item-button"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  edit: {
    padding: space.sm + 3,
    borderRadius: corner.sm,
    backgroundColor: lightColors.primaryRed,
  },
  foot: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  effect: { flex: 1 },
});
