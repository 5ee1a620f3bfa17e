import { StyleSheet } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isPrebookingFieldShown } from '@/core/settings/remoteSettings';
import { numberRegex } from '@/core/values/numbers';
import { VehicleChoiceFields } from '@/features/prebookings/VehicleChoiceFields';
import { t } from '@/i18n/i18n';
import { FieldAnchor, FormPart } from '@/widgets/form/FieldAnchor';
import { Input } from '@/widgets/inputs/Input';
import { GridCells, GridFrame } from '@/widgets/layout/AdaptiveGrid';
import { Text } from '@/widgets/theme/Text';
import { type PostPrebookingForm } from './postPrebookingForm';
import { canVinChange } from './postPrebookingState';

/** The fields for the sold vehicle, and for the numbers that identify it. */
export function SoldVehicle({ form }: { form: PostPrebookingForm }) {
  const isCorporate = usePart(form.data, state => state.isCorporate);
  const vins = usePart(form.data, state => state.vin);
  const isOtherVehicle = usePart(form.data, state => state.isOtherVehicle);
  return (
    <>
      <Text accessibilityRole="header" style={styles.heading} weight="bold">
        {t('preBooking.vehicleDetails.headings.vehicleDetails')}
      </Text>
      <GridFrame>
        <VehicleChoiceFields
          onChange={form.onVehicleDetailsChange}
          section={form.data}
          testID={level => `post-prebooking-${level}`}
        />
        <GridCells>
          {isCorporate && isPrebookingFieldShown('QUANTITY') && <Quantity form={form} />}
          {isPrebookingFieldShown('CUSTOM_SNP') && <Snp form={form} />}
          {isPrebookingFieldShown('CUSTOM_VIN') &&
            vins.map((row, index) => (
              <FormPart key={row.id} value={index}>
                <Vin disabled={!canVinChange({ isOtherVehicle }, row)} form={form} index={index} />
              </FormPart>
            ))}
        </GridCells>
      </GridFrame>
    </>
  );
}

const Quantity = ({ form }: { form: PostPrebookingForm }) => (
  <Input
    autoCapitalize="none"
    keyboardType="number-pad"
    label={t('createEnquiry.personalInformation.placeholders.quantity')}
    onChangeText={text => form.onFormDataChange('QUANTITY', numberRegex(text))}
    selectTextOnFocus
    testID="post-prebooking-quantity"
    value={usePart(form.data, state => state.quantity)}
  />
);

const Snp = ({ form }: { form: PostPrebookingForm }) => (
  <FieldAnchor name="snp">
    <Input
      disabled
      label={t('postPrebooking.headings.snp')}
      testID="post-prebooking-snp"
      value={usePart(form.data, state => state.snp)}
    />
  </FieldAnchor>
);

type VinProps = { form: PostPrebookingForm; index: number; disabled: boolean };

const Vin = ({ form, index, disabled }: VinProps) => (
  <FieldAnchor name="vin">
    <Input
      autoCapitalize="characters"
      disabled={disabled}
      label={`${t('postPrebooking.headings.vin')} ${index + 1}`}
      maxLength={17}
      onChangeText={vin => form.onFormDataChange('VIN_TYPED', { index, vin })}
      testID={`post-prebooking-vin-${index + 1}`}
      value={usePart(form.data, state => state.vin[index]?.vin ?? '')}
    />
  </FieldAnchor>
);

const styles = StyleSheet.create({ heading: { paddingVertical: 8 } });
