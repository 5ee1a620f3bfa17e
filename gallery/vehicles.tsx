import { useState } from 'react';
import { type StockUnit } from '@/core/store/app';
import { type VehicleConfiguration } from '@/services/content';
import { type VehicleStockVariant } from '@/services/masters/stock';
import { Button } from '@/widgets/buttons/Button';
import { ConfigurationContent } from '@/widgets/configurator/ConfigurationContent';
import { ConfigurationModal } from '@/widgets/configurator/ConfigurationModal';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { DmsStockColorCell } from '@/widgets/stock/DmsStockColorCell';
import { SelectVinModel } from '@/widgets/stock/SelectVinModel';
import { type ChosenStockColor, StockDetails } from '@/widgets/stock/StockDetails';
import { Text } from '@/widgets/theme/Text';

const variants: VehicleStockVariant[] = ['Comfort', 'Sport'].map((variantName, at) => ({
  modelCode: 'M1',
  modelName: 'City Car',
  variantCode: `V${at}`,
  variantName,
  count: 6,
  colors: ['White', 'Graphite Black', 'Red'].map((colorName, index) => ({
    colorCode: colorName.slice(0, 3).toUpperCase(),
    colorName,
    count: index + 1,
  })),
}));

const configurations: VehicleConfiguration[] = ['CFG1', 'CFG2', 'CFG3'].map((config_id, at) => ({
  config_id,
  model_code: 'M1',
  model_name: 'City Car',
  variant_code: 'V0',
  variant_name: 'Comfort 1.5 Automatic',
  color_code: 'WHI',
  color_name: 'White',
  submission_date: at === 2 ? '' : '2026-05-01 10:15',
  pdf: at === 1 ? '' : 'https://website.example/configurations/a-very-long-url-of-a-summary/summary.pdf',
}));

const units: StockUnit[] = ['SNP0000001', 'SNP0000002'].map((snp, at) => ({
  snp,
  vin: `KVN000000000000${at}`,
}));

const chosenModel = { selectedList: [{ _id: 'M1', value: 'City Car' }] };

export default function Vehicles() {
  const [color, setColor] = useState<ChosenStockColor>();
  const [opened, setOpened] = useState<'wizard' | 'details' | 'units'>();
  const [boundId, setBoundId] = useState('CFG1');

  return (
    <ScrollViewWrapper contentContainerStyle={{ padding: 20, gap: 20 }}>
      <StockDetails
        stockDetailsInfo={{ availabilityList: variants, stockColorValue: color }}
        isSelectMode
        onItemSelect={setColor}
        onButtonPress={() => {}}
      />
      <DmsStockColorCell isHeading label="Model" available="Available" intransit="In Transit" />
      <DmsStockColorCell label="City Car" available={12} intransit={3} enableBorder />
      <StockDetails stockDetailsInfo={{ availabilityList: [], modelValue: chosenModel }} />
      <Button onPress={() => setOpened('units')}>SelectVinModel</Button>
      <SelectVinModel
        data={units}
        onClose={() => setOpened(undefined)}
        onSelect={() => setOpened(undefined)}
        visible={opened === 'units'}
      />

      <Text weight="bold">Configurations</Text>
      <ConfigurationContent
        fromEnquiryDetails
        isConfigurationListAvailable
        buttonTitle="View All Configurations"
        onButtonPress={() => setOpened('details')}
      />
      <ConfigurationContent
        fromEnquiryDetails
        buttonTitle="View All Configurations"
        onButtonPress={() => {}}
      />
      <ConfigurationContent
        fromEnquiryDetails
        isConfigurationBinded
        isConfigurationListAvailable
        model="City Car"
        configurationID={boundId}
        buttonTitle="View All Configurations"
        onButtonPress={() => setOpened('details')}
        onRemoveConfigPress={() => {}}
      />
      <Button onPress={() => setOpened('wizard')}>While creating an enquiry</Button>
      <ConfigurationModal
        isVisible={opened === 'wizard' || opened === 'details'}
        onClose={() => setOpened(undefined)}
        data={configurations}
        modalTitle="Configurations Available"
        fromEnquiryDetails={opened === 'details'}
        bindedConfigId={opened === 'details' ? boundId : undefined}
        mobileNumber="81234567890"
        onConfigSelect={({ config_id }) => {
          setBoundId(config_id);
          setOpened(undefined);
        }}
      />
    </ScrollViewWrapper>
  );
}
