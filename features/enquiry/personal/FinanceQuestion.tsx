import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { generateMandatoryStarGrowthBook } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { RadioButton } from '@/widgets/inputs/RadioButton';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { usePersonalFields } from './usePersonalFields';

/** Whether the customer takes a loan; neither answer is given at first. */
export function FinanceQuestion() {
  const { section, onChange } = usePersonalFields();
  const isFinanceAdopted = usePart(section, state => state.isFinanceAdopted);
  return (
    <View>
      <Text color={lightColors.grey4} variant="h5">
        {generateMandatoryStarGrowthBook({
          module: 'CREATE_ENQUIRY_FINANCE_AVAILING',
          text: t('createEnquiry.personalInformation.placeholders.isFinanceAdopted'),
        })}
      </Text>
      <View style={styles.answers}>
        <RadioButton
          checked={isFinanceAdopted === true}
          containerStyle={[styles.answer]}
          label={t('alertBox.yes')}
          setChecked={() => onChange('IS_FINANCE_ADOPTED', true)}
          testID="finance-adopted-radio-button"
        />
        <RadioButton
          checked={isFinanceAdopted === false}
          containerStyle={[styles.answer]}
          label={t('alertBox.no')}
          setChecked={() => onChange('IS_FINANCE_ADOPTED', false)}
          testID="finance-not-adopted-radio-button"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  answers: { flexDirection: 'row', gap: 20 },
  answer: { width: 'auto' },
});
