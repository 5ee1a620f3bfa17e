import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isRequired } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { FieldAnchor } from '@/widgets/form/FieldAnchor';
import { FieldLabel } from '@/widgets/inputs/FieldLabel';
import { fieldStyles } from '@/widgets/inputs/inputStyles';
import { RadioButton } from '@/widgets/inputs/RadioButton';
import { usePersonalFields } from './usePersonalFields';

/** Asks whether the customer takes a loan. Neither answer is selected at first. */
export function FinanceQuestion() {
  const { section, onChange } = usePersonalFields();
  const isFinanceAdopted = usePart(section, state => state.isFinanceAdopted);
  return (
    <FieldAnchor name="isFinanceAdopted">
      <View style={fieldStyles.column}>
        <FieldLabel
          label={t('createEnquiry.personalInformation.placeholders.isFinanceAdopted')}
          mandatory={isRequired('CREATE_ENQUIRY_FINANCE_AVAILING')}
        />
        <View style={styles.answers}>
          <RadioButton
            checked={isFinanceAdopted === true}
            containerStyle={styles.answer}
            label={t('alertBox.yes')}
            labelProps={{ variant: 'h5' }}
            setChecked={() => onChange('IS_FINANCE_ADOPTED', true)}
            testID="finance-adopted-radio-button"
          />
          <RadioButton
            checked={isFinanceAdopted === false}
            containerStyle={styles.answer}
            label={t('alertBox.no')}
            labelProps={{ variant: 'h5' }}
            setChecked={() => onChange('IS_FINANCE_ADOPTED', false)}
            testID="finance-not-adopted-radio-button"
          />
        </View>
      </View>
    </FieldAnchor>
  );
}

const styles = StyleSheet.create({
  answers: { flexDirection: 'row', gap: 20 },
  answer: { width: 'auto' },
});
