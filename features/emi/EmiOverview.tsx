import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { useEmiCalculatorV2 } from './EmiCalculatorV2Provider';
import { EmiGradientCard } from './EmiGradientCard';
import { money } from './money';

/** Shows the costs of the loan, and lets the user go back to change the inputs. */
export function EmiOverview() {
  const { result, goToStep } = useEmiCalculatorV2();
  return (
    <ScrollViewWrapper bounces={false} contentContainerStyle={styles.page}>
      <EmiGradientCard result={result} />
      <View>
        <OverviewEditableRow
          label={t('emiCalculator.headings.loanAmount')}
          onEditPress={() => goToStep('vehicleCost')}
          value={money(result.principalAmount)}
        />
        <OverviewEditableRow
          label={t('emiCalculator.headings.duration')}
          onEditPress={() => goToStep('duration')}
          value={result.tenureDisplay}
        />
        <OverviewEditableRow
          label={t('emiCalculator.headings.interestRate')}
          onEditPress={() => goToStep('interestRate')}
          value={result.interestRateDisplay}
        />
        <OverviewEditableRow
          highlight
          label={t('emiCalculator.headings.totalInterest')}
          value={money(result.totalInterest, ' ')}
        />
        <OverviewEditableRow
          label={t('emiCalculator.headings.totalAmountPayable')}
          value={money(result.totalAmountPayable, ' ')}
        />
      </View>
    </ScrollViewWrapper>
  );
}

type OverviewEditableRowProps = {
  label: string;
  value: string;
  onEditPress?: () => void;
  highlight?: boolean;
};

const OverviewEditableRow = ({ label, value, onEditPress, highlight = false }: OverviewEditableRowProps) => (
  <View style={styles.row} testID="emi-overview-row">
    <Text color={lightColors.grey3} style={globalStyles.fill}>
      {label}
    </Text>
    <Text color={highlight ? lightColors.primaryRed : lightColors.typography} weight="bold">
      {value}
    </Text>
    {onEditPress && (
      <SvgIcon
        accessibilityLabel={`${t('common.actions.edit')}: ${label}`}
        color={lightColors.grey3}
        height={18}
        icon="Edit"
        onPress={onEditPress}
        width={18}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  page: { padding: space.lg, gap: space.lg },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    borderBottomWidth: 1,
    borderBottomColor: lightColors.lightGrey,
  },
});
