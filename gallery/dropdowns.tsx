import { useRef, useState } from 'react';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { Button } from '@/widgets/buttons/Button';
import { DropDown } from '@/widgets/dropdowns/DropDown';
import { DropDownV2 } from '@/widgets/dropdowns/DropDownV2';
import { DropDownV3, type DropDownV3Handle } from '@/widgets/dropdowns/DropDownV3';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { globalStyles } from '@/widgets/theme/globalStyles';

const models: OptionItem[] = ['Aria', 'Brio', 'Corsa Nova', 'Delta', 'Estate', 'Fjord', 'Gala'].map(
  (value, index) => ({ _id: `M${index}`, value: `Karvon ${value}`, disabled: value === 'Delta' }),
);
const districts: OptionItem[] = Array.from({ length: 2000 }, (_, index) => ({
  _id: String(index),
  value: `District ${index + 1}`,
  displayLabel:
    index % 10 ? undefined : `District ${index + 1}, the one with the long name in the north-east`,
}));
const pageSize = 25;

const useSelection = () => useState<SelectionValue | null>(null);

export default function DropDowns() {
  const [model, setModel] = useSelection();
  const [preferred, setPreferred] = useSelection();
  const [district, setDistrict] = useSelection();
  const [older, setOlder] = useSelection();
  const [olderSeveral, setOlderSeveral] = useSelection();
  const handle = useRef<DropDownV3Handle>(null);
  return (
    <ScrollViewWrapper contentContainerStyle={[globalStyles.padding(), globalStyles.largeGap]}>
      <AdaptiveGrid>
        <DropDownV2 label="Model" mandatory data={models} value={model} onChange={setModel} testID="model" />
        <DropDownV2
          label="Preferred models"
          multiSelect
          data={models}
          value={preferred}
          onChange={setPreferred}
          testID="preferred"
        />
        <DropDownV2
          label="One of two thousand"
          data={districts}
          value={district}
          onChange={setDistrict}
          testID="district"
        />
        <PagedDropDown />
        <DropDownV2 label="Nothing to choose" data={[]} />
        <DropDownV2 label="Disabled" disabled data={models} value={model} />
        <DropDownV2 label="Model" mandatory error errorText="Please Select Model" data={models} />
        <DropDownV3
          label="As a sheet"
          data={districts}
          value={district}
          onChange={setDistrict}
          testID="sheet"
        />
        <DropDownV3
          label="As a sheet, several"
          multiSelect
          sheetContentOnlyScroll={false}
          data={models}
          value={preferred}
          onChange={setPreferred}
          testID="sheet-several"
        />
        <DropDown label="Older" data={models} value={older} onChange={setOlder} testID="older" />
        <DropDown
          label="Older, several"
          isMultipleSelect
          isSearchEnable
          data={models}
          value={olderSeveral}
          onChange={setOlderSeveral}
          testID="older-several"
        />
      </AdaptiveGrid>
      <Button onPress={() => handle.current?.open()} testID="open-by-handle">
        Opened by its owner
      </Button>
      <DropDownV3
        ref={handle}
        hideTrigger
        presentation="modal"
        label="Model"
        data={models}
        value={model}
        onChange={setModel}
      />
    </ScrollViewWrapper>
  );
}

/** A drop-down that leaves searching and paging to its parent, which simulates a back end. */
function PagedDropDown() {
  const [value, setValue] = useSelection();
  const [matches, setMatches] = useState(districts);
  const [data, setData] = useState(districts.slice(0, pageSize));
  const answer = () => new Promise(resolve => setTimeout(resolve, 400));
  return (
    <DropDownV2
      label="Searched and paged elsewhere"
      value={value}
      onChange={setValue}
      data={data}
      customLimit={matches.length}
      onSearchApiCall={async text => {
        await answer();
        const found = districts.filter(item => item.value.includes(text));
        setMatches(found);
        setData(found.slice(0, pageSize));
      }}
      onEndReached={async ({ page }) => {
        await answer();
        setData(shown => [...shown, ...matches.slice((page - 1) * pageSize, page * pageSize)]);
      }}
      testID="paged"
    />
  );
}
