import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { type LeadScoreParameter } from '@/services/zep/scoring';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { Input } from '@/widgets/inputs/Input';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { signal, space } from '@/widgets/theme/tokens';
import { parameterColumns } from './parameterColumns';

type ParameterRowProps = {
  parameter: LeadScoreParameter;
  onWeightageChange: (id: string, text: string) => void;
  onRemove: (id: string) => void;
};

/**
 * A parameter of the lead score. The outlet can change its weightage, but can't remove it if it is the distributor's.
 */
export const ParameterRow = memo(function ParameterRow({
  parameter,
  onWeightageChange,
  onRemove,
}: ParameterRowProps) {
  const { parameter_id: id, name, weightage, is_negative, is_distributor_param } = parameter;
  return (
    <View style={styles.row} testID={`parameter-row-${id}`}>
      <View style={[parameterColumns.name, styles.texts]}>
        <Text variant="h5" weight="bold">
          {name}
        </Text>
        <View style={styles.badges}>
          <StatusChip
            backgroundColor={lightColors.lightBlue}
            status={kindOf(parameter)}
            textColor={lightColors.primary}
          />
          {is_negative && (
            <StatusChip
              backgroundColor={lightColors.lightPrimaryRed}
              status={t('leadScoreSettings.badges.negativeScore')}
              textColor={signal.alert}
            />
          )}
        </View>
        {is_negative && (
          <Text color={lightColors.grey3} variant="h6">
            {t('leadScoreSettings.badges.negativeScoreDescription')}
          </Text>
        )}
      </View>
      <Input
        accessibilityLabel={`${name}, ${t('leadScoreSettings.tableHeaders.weightage')}`}
        containerStyle={parameterColumns.weightage}
        keyboardType="numeric"
        maxLength={3}
        onChangeText={text => onWeightageChange(id, text)}
        selectTextOnFocus
        testID={`parameter-weightage-input-${id}`}
        value={String(weightage)}
      />
      <View style={parameterColumns.action}>
        {is_distributor_param ? (
          <Action color={lightColors.grey3} icon="lock" label={t('leadScoreSettings.locked')} />
        ) : (
          <Pressable onPress={() => onRemove(id)} testID={`parameter-remove-${id}`}>
            <Action color={signal.alert} icon="x" label={t('leadScoreSettings.remove')} />
          </Pressable>
        )}
      </View>
    </View>
  );
});

function kindOf({ param_type }: LeadScoreParameter) {
  if (param_type === 'dealer') return t('leadScoreSettings.badges.Dealer');
  return param_type === 'customer' ? t('leadScoreSettings.badges.customer') : undefined;
}

const Action = ({ icon, label, color }: { icon: string; label: string; color: string }) => (
  <View style={styles.action}>
    <ExpoIcons color={color} iconName={icon} iconSize={16} iconType="FeatherIcons" />
    <Text color={color} variant="h6">
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingVertical: space.md,
    borderBottomWidth: 1,
    borderBottomColor: lightColors.background3,
  },
  texts: { gap: space.sm },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm },
  action: { minHeight: 44, alignItems: 'center', justifyContent: 'center', gap: 2 },
});
