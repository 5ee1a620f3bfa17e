import { useState } from 'react';
import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { type VehicleStockVariant } from '@/services/masters/stock';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { EmptyList } from '@/widgets/states/EmptyList';
import { DmsStockColorCell } from '@/widgets/stock/DmsStockColorCell';
import { lightColors } from '@/widgets/theme/theme';
import { createDmsStocks } from './createDmsStocks';
import { shade } from './shade';
import { StockPage } from './StockPage';

/** Shows how many vehicles of a model the outlet has, and how many are in transit. */
export function DmsStocks() {
  const [stocks] = useState(createDmsStocks);
  return (
    <StockPage
      isModelRequired
      lists={stocks.lists}
      onChoice={{
        model: stocks.onModelChange,
        variant: stocks.onVariantChange,
        color: stocks.onColorChange,
      }}
      onClearAll={stocks.onClearAllClick}
      testID="dms-stocks"
      vehicle={usePart(stocks.info, all => all)}
    >
      <ResourceView of={stocks.stock}>{variants => <StockDetails variants={variants} />}</ResourceView>
    </StockPage>
  );
}

const StockDetails = ({ variants }: { variants: VehicleStockVariant[] }) =>
  variants.length > 0 ? (
    variants.map(variant => <DmsStockList key={variant.variantCode} stockData={variant} />)
  ) : (
    <EmptyList text={t('dmsStocks.headings.noStockDataAvailable')} />
  );

function DmsStockList({ stockData }: { stockData: VehicleStockVariant }) {
  const { modelName, variantName, colors = [] } = stockData;
  const available = colors.reduce((sum, color) => sum + (color.availableUnits ?? 0), 0);
  const inTransit = colors.reduce((sum, color) => sum + (color.inTransitUnits ?? 0), 0);
  return (
    <AccordianBox
      subTitle={`${available} ${t('dmsStocks.headings.available')} | ${inTransit} ${t('dmsStocks.headings.inTransit')}`}
      title={`${modelName}-${variantName}`}
    >
      <View style={{ paddingBottom: 10 }}>
        <DmsStockColorCell
          available={t('dmsStocks.headings.available')}
          backgroundColor={lightColors.lightBlue}
          intransit={t('dmsStocks.headings.inTransit')}
          isHeading
          label={t('dmsStocks.headings.color')}
        />
        {colors.map(({ colorCode, colorName, availableUnits = 0, inTransitUnits = 0 }, at) => (
          <DmsStockColorCell
            {...shade(at)}
            available={availableUnits}
            intransit={inTransitUnits}
            key={colorCode}
            label={colorName}
          />
        ))}
      </View>
    </AccordianBox>
  );
}
