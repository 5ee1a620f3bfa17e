import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { deriveStore, usePart } from '@/core/screen/screenStore';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { type AddressLine } from '@/core/settings/settingTypes';
import { useAppSelector } from '@/core/store/store';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { FieldAnchor } from '@/widgets/form/FieldAnchor';
import { TextField } from '@/widgets/form/TextField';
import { GridCells } from '@/widgets/layout/AdaptiveGrid';
import { ResourceErrorNotice } from '@/widgets/resource/ResourceView';
import { useLoad } from '@/widgets/resource/useResource';
import {
  type AddressLevelEntry,
  addressLevelLabel,
  type AddressLineEntry,
  addressLineLabel,
} from './addressEntries';
import { type AddressForm } from './addressForm';
import { GooglePlacesAutocomplete } from './GooglePlacesAutocomplete';
import { convertGoogleAddressResponseToAddressData } from './pickedAddress';

type AddressFieldsProps = {
  address: AddressForm;
  /** The setting that lists the mandatory address levels, such as the province. Without it, no level is mandatory. */
  mandatoryLevels?: 'ENQUIRY_ADDRESS_LEVEL_CONFIG' | 'ADDRESS_LEVEL_MANDATORY';
  /**
   * Test id of the search for places that replaces the text field of the first address line. Without this prop, or if
   * the market has no such search, the first line is an ordinary text field.
   */
  searchTestID?: string;
  /** Start of the fields' ids, needed if the page contains several addresses */
  idPrefix?: string;
  /**
   * Whether the free-text lines are shown above the levels (province to postal code). Each form decides this itself,
   * because the forms interpret the market's setting differently.
   */
  startsWithLines?: boolean;
  /** Maximum number of characters in a line */
  maxLength?: number;
  /** Returns the label of a line. Each form has its own texts, so that operators can reword them separately. */
  lineLabel?: (line: AddressLine) => string;
};

/**
 * The fields for the lines and levels of an address, in the order that the market has configured. They must be inside a
 * `GridFrame`.
 */
export function AddressFields({
  address,
  mandatoryLevels,
  searchTestID,
  idPrefix = '',
  startsWithLines = isOn('ADDRESS_LINE_BELOW_ADDRESS_LEVEL'),
  maxLength,
  lineLabel = addressLineLabel,
}: AddressFieldsProps) {
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  // Read the address lines and levels only once, because none are added or removed after the form is created.
  const [lineEntries] = useState(address.lines.read);
  const [levelEntries] = useState(address.levels.read);
  useEffect(() => {
    if (isInternetAvailable) void address.loadFirstPlaces();
  }, [address, isInternetAvailable]);

  useLoad(address.lists);
  const isMissing = usePart(address.lists, state => state.failure !== undefined);

  const required = mandatoryLevels ? getValueFromGrowthBook(mandatoryLevels) : [];
  const isSearchOn = !!searchTestID && isOn('ADDRESS_AUTO_COMPLETE_TEXT_INPUT');
  const lines = lineEntries.map((entry, index) => {
    const line = { address, entry, index, label: lineLabel(entry.addressLine) };
    const id = idPrefix + entry.testID;
    return (
      <FieldAnchor key={id} name={id}>
        {isSearchOn && entry.addressLine === 1 ? (
          <SearchLine testID={searchTestID} {...line} />
        ) : (
          <LineField testID={id} maxLength={maxLength} {...line} />
        )}
      </FieldAnchor>
    );
  });
  const levels = levelEntries.map((entry, index) => (
    <FieldAnchor key={entry.testID} name={idPrefix + entry.testID}>
      <LevelField
        {...{ address, entry, index }}
        mandatory={required.includes(entry.addressLevel)}
        testID={idPrefix + entry.testID}
      />
    </FieldAnchor>
  ));
  return (
    <GridCells>
      {isMissing && (
        <View key="missing" style={styles.row}>
          <ResourceErrorNotice of={address.lists} />
        </View>
      )}
      {startsWithLines ? [lines, levels] : [levels, lines]}
    </GridCells>
  );
}

const styles = StyleSheet.create({ row: { width: '100%' } });

type EntryProps<Entry> = { address: AddressForm; entry: Entry; index: number };

type LineProps = EntryProps<AddressLineEntry> & { label: string; testID: string };

function LineField({ address, entry, index, ...box }: LineProps & { maxLength?: number }) {
  const [section] = useState(() => deriveStore(address.lines, all => all[index] ?? entry));
  return (
    <TextField
      section={section}
      onChange={(_, text) => address.onAddressLineChange(index, text)}
      name="value"
      mandatory={entry.isMandatory}
      {...box}
    />
  );
}

/** An address line that searches for places. A chosen place replaces the text and fills in the rest of the address. */
function SearchLine({ address, entry, index, label, testID }: LineProps) {
  const value = usePart(address.lines, all => all[index]?.value ?? '');
  return (
    <GooglePlacesAutocomplete
      label={label}
      mandatory={entry.isMandatory}
      onPress={place => void address.onGoogleZipCodeChange(convertGoogleAddressResponseToAddressData(place))}
      onTextChange={text => address.onAddressLineChange(index, text)}
      placeholder={label}
      testID={testID}
      value={value}
    />
  );
}

type LevelFieldProps = EntryProps<AddressLevelEntry> & { mandatory: boolean; testID: string };

function LevelField({ address, entry, index, ...field }: LevelFieldProps) {
  const [section] = useState(() => deriveStore(address.levels, all => all[index] ?? entry));
  const totalCount = usePart(section, state => state.totalCount);
  return (
    <ChoiceField
      {...field}
      section={section}
      onChange={(_, place) => void address.onAddressLevelChange(index, place)}
      name="addressLevelValue"
      options="addressDropDownList"
      label={addressLevelLabel(entry.addressLevel)}
      customLimit={totalCount}
      onEndReached={request => address.onAddressLevelEndReached(index, request)}
      onSearchApiCall={text => void address.onAddressLevelSearchApiCall(index, text)}
    />
  );
}
