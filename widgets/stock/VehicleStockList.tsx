import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { type VehicleStockColor, type VehicleStockVariant } from '@/services/masters/stock';
import { Button } from '@/widgets/buttons/Button';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { lightColors } from '@/widgets/theme/theme';
import { DmsStockColorCell } from './DmsStockColorCell';

export type StockAction = 'PREBOOKING' | 'BOOKING';

type Props = {
  stockData: VehicleStockVariant;
  isSelectMode?: boolean;
  onItemSelect?: (color: VehicleStockColor) => void;
  /** Code of the chosen colour. It may have been chosen for another variant, see `selectedVariant`. */
  selectedColor?: string;
  /** Code of the variant for which the colour was chosen, because other variants may have the same colour. */
  selectedVariant?: string;
  onButtonPress?: (action: StockAction) => void;
};

/** Shows the stock of one variant, with a row for each colour. */
export function VehicleStockList({
  stockData: { modelName, variantName, variantCode, count = 0, colors = [] },
  isSelectMode = false,
  onItemSelect,
  selectedColor,
  selectedVariant = variantCode,
  onButtonPress,
}: Props) {
  const isColorChosenHere = !!selectedColor && selectedVariant === variantCode;
  const colorCount = `${colors.length} ${t('dmsStocks.headings.color')}`;
  return (
    <AccordianBox
      title={`${modelName} - ${variantName}`}
      subTitle={`${colorCount} | ${count} ${t('dmsStocks.headings.available')}`}
      isExpanded={!!selectedColor}
    >
      <DmsStockColorCell
        isHeading
        label={t('dmsStocks.headings.color')}
        available={t('dmsStocks.headings.available')}
        backgroundColor={lightColors.lightBlue}
        isSelectMode={isSelectMode}
      />
      {colors.map((color, index) => {
        const isTinted = index % 2 === 1;
        return (
          <DmsStockColorCell
            key={index}
            label={color.colorCode}
            available={color.count ?? 0}
            backgroundColor={isTinted ? lightColors.background10 : lightColors.white}
            enableBorder={isTinted}
            isSelectMode={isSelectMode}
            selectedItem={isColorChosenHere && color.colorCode === selectedColor}
            onItemSelect={onItemSelect && (() => onItemSelect(color))}
          />
        );
      })}
      {isSelectMode && onButtonPress && (
        <View style={styles.buttons}>
          <ActionButton
            label={t('preBooking.vehicleDetails.actions.createPreBooking')}
            isEnabled={isColorChosenHere}
            onPress={() => onButtonPress('PREBOOKING')}
            testID="stock-create-prebooking"
          />
          <ActionButton
            label={t('preBooking.vehicleDetails.actions.createBooking')}
            isEnabled={isColorChosenHere}
            onPress={() => onButtonPress('BOOKING')}
            testID="stock-create-booking"
          />
        </View>
      )}
    </AccordianBox>
  );
}

type ActionButtonProps = { label: string; isEnabled: boolean; onPress: () => void; testID: string };

function ActionButton({ label, isEnabled, onPress, testID }: ActionButtonProps) {
  return (
    <Button
      fill
      buttonRounded="sm"
      buttonColorVariant={isEnabled ? 'primary' : 'primary-disabled'}
      disabled={!isEnabled}
      onPress={onPress}
      labelProps={{ numberOfLines: 1, adjustsFontSizeToFit: true }}
      testID={testID}
    >
      {label}
    </Button>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: 10, paddingVertical: 10 } });
