import { memo } from 'react';
import { View } from 'react-native';
import { useAppSelector } from '@/core/store/store';
import { type SelectionValue } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { type VehicleStockColor, type VehicleStockVariant } from '@/services/masters/stock';
import { EmptyList } from '@/widgets/states/EmptyList';
import { type StockAction, VehicleStockList } from './VehicleStockList';

/** A colour chosen from the stock, together with its variant. */
export type ChosenStockColor = VehicleStockColor &
  Pick<VehicleStockVariant, 'variantCode' | 'variantName' | 'modelCode' | 'modelName'>;

type Filter = Pick<SelectionValue, 'selectedList'> | null;

type Props = {
  stockDetailsInfo: {
    availabilityList?: VehicleStockVariant[] | null;
    modelValue?: Filter;
    variantValue?: Filter;
    colorValue?: Filter;
    stockColorValue?: Partial<ChosenStockColor> | null;
  };
  isSelectMode?: boolean;
  onItemSelect?: (color: ChosenStockColor) => void;
  onButtonPress?: (action: StockAction) => void;
};

/** Shows the cars that the dealer has in stock, with a box for each variant. */
export const StockDetails = memo(function StockDetails({
  stockDetailsInfo: { availabilityList, modelValue, variantValue, colorValue, stockColorValue },
  isSelectMode = false,
  onItemSelect,
  onButtonPress,
}: Props) {
  const isBusy = useAppSelector(state => state.app.isLoading);
  const isFiltered = [modelValue, variantValue, colorValue].some(filter => filter?.selectedList.length);

  if (availabilityList?.length === 0 && isFiltered && !isBusy) {
    return (
      <View style={{ height: 250 }}>
        <EmptyList text={t('dmsStocks.headings.noStockDataAvailable')} />
      </View>
    );
  }
  return availabilityList?.map(variant => {
    const { variantCode, variantName, modelCode, modelName } = variant;
    return (
      <VehicleStockList
        key={variantCode}
        stockData={variant}
        isSelectMode={isSelectMode}
        selectedColor={stockColorValue?.colorCode}
        selectedVariant={stockColorValue?.variantCode}
        onItemSelect={color => onItemSelect?.({ ...color, variantCode, variantName, modelCode, modelName })}
        onButtonPress={onButtonPress}
      />
    );
  });
});
