import { StyleSheet } from 'react-native';
import { getCustomerNameConfiguration } from '@/features/prebookings/customerNames';
import { t } from '@/i18n/i18n';
import { TextField } from '@/widgets/form/TextField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { Text } from '@/widgets/theme/Text';
import { type PostPrebookingForm } from './postPrebookingForm';

const labels = {
  customerFirstName: 'preBooking.customerDetails.placeholders.firstName',
  customerMiddleName: 'preBooking.customerDetails.placeholders.middleName',
  customerLastName: 'preBooking.customerDetails.placeholders.lastName',
} as const;

/** The fields for the buyer's name. */
export const CustomerNames = ({ form }: { form: PostPrebookingForm }) => (
  <>
    <Text accessibilityRole="header" style={styles.heading} weight="bold">
      {t('preBooking.customerDetails.headings.customerDetails')}
    </Text>
    <AdaptiveGrid>
      {getCustomerNameConfiguration().map(({ name, isMandatory }) => (
        <TextField
          autoCapitalize="words"
          key={name}
          label={t(labels[name])}
          mandatory={isMandatory}
          name={name}
          onChange={form.onFormDataChange}
          section={form.data}
          testID={`post-prebooking-${name}`}
        />
      ))}
    </AdaptiveGrid>
  </>
);

const styles = StyleSheet.create({ heading: { paddingVertical: 8 } });
