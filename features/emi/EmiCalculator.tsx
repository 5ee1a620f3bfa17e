import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { getCurrencySymbol } from '@/core/settings/build';
import { Config } from '@/core/settings/config';
import { countryPriceFormatter, typedRate } from '@/core/values/numbers';
import { t } from '@/i18n/i18n';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { leadsToNextField } from '@/platform/nextField';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { useCursor } from '@/widgets/inputs/useCursor';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';
import { calculateCompoundEmi, type Instalments, instalmentsOf } from './instalments';
import { LoanSlider } from './LoanSlider';
import { amountIn, monthsIn, typedAmount, typedMonths } from './loanTexts';
import { money } from './money';

const MAX_AMOUNT = 10_000_000_000;

/** Calculates the costs of a loan. Without a term, everything is due at once. */
function loanCosts(amount: number, rate: number, months: number): Instalments {
  if (months > 0) return instalmentsOf(amount, months, rate, calculateCompoundEmi);
  return { emiPerMonth: amount, totalInterest: 0, totalAmountPayable: amount };
}

/** The older loan calculator: all inputs are on one page, and the result updates with each change. */
export function EmiCalculator() {
  const [amount, setAmount] = useState('0');
  const [rate, setRate] = useState('0');
  const [tenure, setTenure] = useState('0');
  const costs = loanCosts(amountIn(amount), amountIn(rate), monthsIn(tenure));
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.page} testID="emi-calculator">
      <View style={styles.panel}>
        <LoanField
          keyStep={1_000_000}
          label={t('emiCalculator.headings.amount')}
          max={MAX_AMOUNT}
          min={Config.EMI_MIN_AMOUNT}
          onSlide={value => setAmount(String(Math.round(value)))}
          onType={typed => setAmount(typedAmount(typed, amount, MAX_AMOUNT))}
          prefix={getCurrencySymbol()}
          testID="emi-amount"
          text={countryPriceFormatter(amount, true)}
          value={amountIn(amount)}
        />
        <LoanField
          keyStep={0.1}
          label={t('emiCalculator.headings.interestRate')}
          max={Config.EMI_MAX_RATE_OF_INTEREST}
          min={Config.EMI_MIN_RATE_OF_INTEREST}
          onSlide={value => setRate(value.toFixed(2))}
          onType={typed => setRate(typedRate(typed, rate, Config.EMI_MAX_RATE_OF_INTEREST))}
          suffix={Config.PERCENT_SYMBOL}
          testID="emi-rate"
          text={rate}
          value={amountIn(rate)}
        />
        <LoanField
          keyStep={1}
          label={t('emiCalculator.headings.tenure')}
          max={Config.EMI_MAX_MONTH}
          min={Config.EMI_MIN_MONTH}
          onSlide={value => setTenure(String(Math.round(value)))}
          onType={typed => setTenure(typedMonths(typed, tenure, Config.EMI_MAX_MONTH))}
          testID="emi-tenure"
          text={tenure}
          value={monthsIn(tenure)}
        />
      </View>
      <View style={styles.results}>
        <Result label={t('emiCalculator.headings.yourEstimatedEMI')} value={costs.emiPerMonth} />
        <Result label={t('emiCalculator.headings.totalInterestPayable')} value={costs.totalInterest} />
        <Result isTotal label={t('emiCalculator.headings.totalPayment')} value={costs.totalAmountPayable} />
      </View>
      <ChatBot />
    </KeyboardAvoidingView>
  );
}

type LoanFieldProps = {
  label: string;
  text: string;
  prefix?: string;
  suffix?: string;
  onType: (typed: string) => void;
  value: number;
  min: number;
  max: number;
  keyStep: number;
  onSlide: (value: number) => void;
  testID: string;
};

/** A value that the user can type or set with a slider. */
function LoanField({ label, text, prefix, suffix, onType, onSlide, testID, ...range }: LoanFieldProps) {
  const cursor = useCursor(text);
  return (
    <View>
      <View style={globalStyles.flexRowAlignCenterJustifyBetween}>
        <Text style={globalStyles.textShrink}>{label}</Text>
        <View style={styles.field}>
          {prefix && <Text>{prefix}</Text>}
          <TextInput
            {...cursor}
            {...leadsToNextField}
            allowFontScaling={false}
            aria-label={label}
            keyboardType="numeric"
            onChangeText={onType}
            selectTextOnFocus
            style={styles.text}
            testID={`${testID}-input`}
            value={text}
          />
          {suffix && <Text>{suffix}</Text>}
        </View>
      </View>
      <LoanSlider
        {...range}
        label={label}
        look="line"
        onChange={onSlide}
        testID={`${testID}-slider`}
        valueText={[prefix, text, suffix].filter(Boolean).join(' ')}
      />
    </View>
  );
}

const Result = ({ label, value, isTotal = false }: { label: string; value: number; isTotal?: boolean }) => (
  <View style={[globalStyles.flexRowAlignCenterJustifyBetween, styles.result]} testID="emi-result">
    <Text style={globalStyles.textShrink}>{label}</Text>
    <Text variant={isTotal ? 'h2' : 'h4'} weight={isTotal ? 'bold' : 'regular'}>
      {money(value, '  ')}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, padding: space.lg, gap: space.lg, backgroundColor: lightColors.background7 },
  panel: { padding: space.lg, gap: space.md, borderRadius: corner.md, backgroundColor: lightColors.white },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    width: 170,
    borderBottomWidth: 1,
    borderBottomColor: lightColors.grey7,
  },
  text: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingVertical: 0,
    paddingHorizontal: space.sm,
    textAlign: 'right',
    fontSize: 16,
    fontFamily: 'KarvonPRORegular',
  },
  results: { gap: space.md },
  result: { gap: space.md },
});
