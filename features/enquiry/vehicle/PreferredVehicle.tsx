import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { deriveStore, usePart } from '@/core/screen/screenStore';
import { isOn, isRequired } from '@/core/settings/remoteSettings';
import { type SelectionValue } from '@/core/values/selection';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { defaultVehiclePreferenceValue, type VehicleChoiceType } from '@/widgets/vehicles/vehicleChoice';
import { isBuyBack } from './vehicleStepRules';

/**
 * The fields for one of up to three vehicles that the customer wants. The first vehicle also has the fields for how it
 * is bought.
 */
export function PreferredVehicle({ row }: { row: number }) {
  const { vehicleInformation, onVehicleInformationChange, onVehiclePreferenceChange } = useCreateEnquiry();
  const models = usePart(vehicleInformation, state => state.modelList);
  const [section] = useState(() =>
    deriveStore(vehicleInformation, state => state.vehiclePreference[row] ?? defaultVehiclePreferenceValue),
  );
  const preference = {
    section,
    onChange: (type: VehicleChoiceType, value: SelectionValue | null) =>
      onVehiclePreferenceChange(type, value, row),
  };
  const isFirst = row === 0;
  return (
    <View testID="vehicle-information-form-item">
      <View style={styles.title}>
        <Text accessibilityRole="header" weight="bold">
          {`${t('createEnquiry.vehicleInformation.placeholders.preference')} ${row + 1}`}
        </Text>
        {!isFirst && (
          <ExpoIcons
            accessibilityLabel={t('common.actions.removePreference')}
            color={lightColors.primaryRed}
            iconName="delete"
            iconSize={20}
            iconType="AntDesign"
            onPress={() => onVehicleInformationChange('DELETE_VEHICLE_PREFERENCE', row)}
            testID="vehicle-information-delete-button"
          />
        )}
      </View>
      <AdaptiveGrid>
        <ChoiceField
          {...preference}
          name="modelValue"
          data={models}
          label={t('createEnquiry.vehicleInformation.placeholders.model')}
          mandatory={isFirst}
          testID="vehicle-information-model-dropdown"
        />
        <ChoiceField
          {...preference}
          name="variantValue"
          options="variantList"
          label={t('createEnquiry.vehicleInformation.placeholders.variant')}
          mandatory={isFirst && isRequired('ENQUIRY_VEHICLE_VARIANT')}
          testID="vehicle-information-variant-dropdown"
        />
        <ChoiceField
          {...preference}
          name="colorValue"
          options="colorList"
          label={t('createEnquiry.vehicleInformation.placeholders.color')}
          mandatory={isFirst && isRequired('ENQUIRY_VEHICLE_COLOR')}
          testID="vehicle-information-color-dropdown"
        />
      </AdaptiveGrid>
      {isFirst && <Purchase />}
    </View>
  );
}

function Purchase() {
  const { vehicleInformation, onVehicleInformationChange } = useCreateEnquiry();
  const vehicle = { section: vehicleInformation, onChange: onVehicleInformationChange };
  const hasAnswered = usePart(vehicleInformation, isBuyBack);
  return (
    <AdaptiveGrid>
      {isOn('CREATE_ENQUIRY_FIRST_TIME_KARVON_BUYER') && (
        <ChoiceField
          {...vehicle}
          name="firstTimeKarvonBuyerValue"
          options="firstTimeKarvonBuyerList"
          label={t('createEnquiry.vehicleInformation.placeholders.firstTimeKarvonBuyer')}
          mandatory={isRequired('ENQUIRY_FIRST_TIME_KARVON_BUYER')}
          disabled={hasAnswered}
          testID="vehicle-information-first-time-karvon-buyer-dropdown"
        />
      )}
      <ChoiceField
        {...vehicle}
        name="buyerTypeValue"
        options="buyerTypeList"
        label={t('createEnquiry.vehicleInformation.placeholders.buyerType')}
        mandatory
        testID="vehicle-information-buyer-type-dropdown"
      />
      {isOn('FINANCE_TYPE') && (
        <ChoiceField
          {...vehicle}
          name="financeType"
          options="financeTypeList"
          label={t('createEnquiry.vehicleInformation.placeholders.financeType')}
          mandatory={isRequired('FINANCE_TYPE')}
          testID="vehicle-information-finance-type-dropdown"
        />
      )}
    </AdaptiveGrid>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
});
