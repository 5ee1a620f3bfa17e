import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { t } from '@/i18n/i18n';
import { RadioButton } from '@/widgets/inputs/RadioButton';
import { AdaptiveOverlay } from '@/widgets/modals/AdaptiveOverlay';
import { Text } from '@/widgets/theme/Text';
import { vinsToAdd } from './stockUnits';

/** Adds another vehicle with the same SNP, for companies. */
export function SelectVinModel() {
  const { vehicleDetails, onVehicleDetailsChange } = useCreatePrebooking();
  return (
    <AdaptiveOverlay
      onClose={() => onVehicleDetailsChange('IS_VIN_MODEL_VISIBLE', false)}
      scrollableContent
      snapPoints={['90%']}
      testID="add-vin-list"
      title={t('dmsStocks.headings.selectSnpVinAgainstColor')}
      visible={usePart(vehicleDetails, state => state.isVinModelVisible)}
    >
      <VinsToAdd />
    </AdaptiveOverlay>
  );
}

function VinsToAdd() {
  const { vehicleDetails, onVehicleDetailsChange } = useCreatePrebooking();
  const units = usePart(vehicleDetails, state => state.snpVinNumberList);
  const snp = usePart(vehicleDetails, state => state.snpValue);
  const chosen = usePart(vehicleDetails, state => state.vinValue);
  const vins = vinsToAdd(units, snp, chosen);
  if (vins.length === 0) {
    return <Text style={styles.notice}>{t('dmsStocks.errors.allVinAllocated')}</Text>;
  }
  return (
    <View style={styles.list}>
      <Text weight="bold">{t('dmsStocks.headings.vin')}</Text>
      {vins.map(vin => (
        <RadioButton
          key={vin}
          label={vin}
          setChecked={() => onVehicleDetailsChange('VIN_VALUE', vin)}
          testID={`add-vin-${vin}`}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16 },
  notice: { padding: 24, textAlign: 'center' },
});
