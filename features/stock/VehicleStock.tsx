import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { type ModelStock } from '@/services/masters/stock';
import { ConfirmationModal } from '@/widgets/modals/ConfirmationModal';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { useLoad } from '@/widgets/resource/useResource';
import { EmptyList } from '@/widgets/states/EmptyList';
import { DmsStockColorCell } from '@/widgets/stock/DmsStockColorCell';
import { SelectVinModel } from '@/widgets/stock/SelectVinModel';
import { StockDetails } from '@/widgets/stock/StockDetails';
import { lightColors } from '@/widgets/theme/theme';
import { createVehicleStock } from './createVehicleStock';
import { SelectEnquiryModel } from './SelectEnquiryModel';
import { shade } from './shade';
import { StockPage } from './StockPage';

/** The outlet's stock, from which a car can be booked for an enquiry at once. */
export function VehicleStock() {
  const [vehicleStock] = useState(createVehicleStock);
  const { info, stock, totals, clearAll, onFilterChange } = vehicleStock;
  useFocusEffect(useCallback(() => clearAll, [clearAll]));
  useLoad(totals);
  const state = usePart(info, all => all);
  const isFiltered = [state.modelValue, state.variantValue, state.colorValue].some(
    filter => filter?.selectedList.length,
  );
  return (
    <StockPage
      lists={vehicleStock.lists}
      onChoice={{
        model: modelValue => onFilterChange({ modelValue }),
        variant: variantValue => onFilterChange({ variantValue }),
        color: colorValue => onFilterChange({ colorValue }),
      }}
      onClearAll={clearAll}
      testID="vehicle-stock"
      vehicle={state}
    >
      {isFiltered ? (
        <ResourceView of={stock}>
          {availabilityList => (
            <StockDetails
              isSelectMode={isOn('CREATE_BOOKING')}
              onButtonPress={vehicleStock.onCreate}
              onItemSelect={vehicleStock.onColorSelect}
              stockDetailsInfo={{ ...state, availabilityList }}
            />
          )}
        </ResourceView>
      ) : (
        <ResourceView of={totals}>{models => <ModelStockList models={models} />}</ResourceView>
      )}
      <Questions vehicleStock={vehicleStock} />
    </StockPage>
  );
}

/**
 * Dialogs that ask which car is booked, for which enquiry, and whether this car may replace the vehicle that the
 * customer preferred.
 */
function Questions({ vehicleStock }: { vehicleStock: ReturnType<typeof createVehicleStock> }) {
  const { info, onClose } = vehicleStock;
  const question = usePart(info, state => state.question);
  const units = usePart(info, state => state.stockColorValue?.vehicleStock);
  const selectedEnquiry = usePart(info, state => state.selectedEnquiry);
  return (
    <>
      <SelectVinModel
        data={units ?? []}
        onClose={() => onClose('VIN')}
        onSelect={vehicleStock.onUnitSelect}
        visible={question === 'VIN'}
      />
      <SelectEnquiryModel
        handleCancel={() => onClose('ENQUIRY')}
        handleSelect={vehicleStock.handleOnSelectEnquiry}
        selectedEnquiry={selectedEnquiry}
        visible={question === 'ENQUIRY'}
      />
      <ConfirmationModal
        cancelText={t('common.actions.cancel')}
        closeOnBackgroundClick
        confirmText={t('settings.prebookingSettings.action.confirmContinue')}
        isVisible={question === 'OVERRIDE'}
        message={t('settings.prebookingSettings.placeholders.overrideExistingVehicleDetailsDescription')}
        onCancelClick={() => onClose('OVERRIDE')}
        onClose={() => onClose('OVERRIDE')}
        onConfirmClick={vehicleStock.onOverride}
        title={t('settings.prebookingSettings.placeholders.overrideExistingVehicleDetails')}
      />
    </>
  );
}

const ModelStockList = ({ models }: { models: ModelStock[] }) =>
  models.length > 0 ? (
    <View testID="model-stock-list">
      <DmsStockColorCell
        available={t('dmsStocks.headings.available')}
        backgroundColor={lightColors.lightBlue}
        isHeading
        label={t('dmsStocks.placeholders.model')}
      />
      {models.map(({ modelName, count = 0 }, at) => (
        <DmsStockColorCell {...shade(at)} available={count} key={modelName} label={modelName} />
      ))}
    </View>
  ) : (
    <EmptyList text={t('dmsStocks.headings.noStockDataAvailable')} />
  );
