import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { useAfterPause } from '@/core/screen/useAfterPause';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { FloatingText } from '@/widgets/inputs/FloatingText';
import { DropDownDialog } from './DropDownDialog';
import { emptySelection } from './selectionRules';
import { noItems } from './useChoicePanel';
import { type PageRequest, useNextPages } from './useNextPages';
import { useSearch } from './useSearch';

type DropDownProps<Item extends OptionItem = OptionItem> = {
  /** The items to choose from. Undefined while they are loading. */
  data?: Item[];
  label?: string;
  value?: SelectionValue<Item> | null;
  onChange?: (value: SelectionValue<Item>) => void;
  disabled?: boolean;
  isMultipleSelect?: boolean;
  hideSelectAll?: boolean;
  isSearchEnable?: boolean;
  customLimit?: number;
  onEndReached?: (request: PageRequest) => Promise<void> | void;
  onSearchApiCall?: (text: string) => void;
  /** Has no effect. */
  multiline?: boolean;
  testID?: string;
};

const searchPause = 200;

/** The older drop-down: it has a floating label, and its dialog can only be closed with its two buttons. */
export function DropDown<Item extends OptionItem = OptionItem>({
  data: loadedData,
  label,
  value,
  onChange,
  disabled = false,
  isMultipleSelect = false,
  hideSelectAll = false,
  isSearchEnable = false,
  customLimit = 25,
  onEndReached,
  onSearchApiCall,
  testID = 'drop-down-button',
}: DropDownProps<Item>) {
  const data = loadedData ?? noItems;
  const [isOpen, setIsOpen] = useState(false);
  const [pending, setPending] = useState<SelectionValue<Item> | null>(emptySelection);
  const pages = useNextPages({ data, customLimit, onEndReached });
  const searchElsewhere = useAfterPause(onSearchApiCall, searchPause);
  const search = useSearch(data, onSearchApiCall && searchElsewhere);

  // Forms may create a new but equal `value` at every render, so compare its content. Only a different value may
  // replace the choice that the user hasn't confirmed yet.
  const valueKey = value && selectionKey(value);
  const [seenKey, setSeenKey] = useState(valueKey);
  if (valueKey !== seenKey) {
    setSeenKey(valueKey);
    setPending(value ?? null);
  }

  const open = () => {
    if (value !== undefined) setPending(value);
    setIsOpen(true);
    Keyboard.dismiss();
  };
  const handleClose = () => {
    setPending(null);
    setIsOpen(false);
    search.clear();
  };
  const handleDoneBtn = () => {
    search.clear();
    if (!pending) return;
    onChange?.(pending);
    setPending(null);
    setIsOpen(false);
  };

  return (
    <View>
      <FloatingText label={label} value={value?.text} numberOfLines={1} disabled={disabled} />
      <Pressable
        style={styles.pressArea}
        onPress={open}
        disabled={disabled}
        role="combobox"
        aria-label={label}
        aria-expanded={isOpen}
        aria-disabled={disabled}
        accessibilityValue={{ text: value?.text }}
        testID={testID}
      />
      {isOpen && (
        <DropDownDialog
          title={label}
          isLoading={!loadedData}
          pending={pending}
          onPick={setPending}
          isMultipleSelect={isMultipleSelect}
          hideSelectAll={hideSelectAll}
          isSearchEnable={isSearchEnable}
          search={search}
          pages={pages}
          onClose={handleClose}
          onDone={handleDoneBtn}
        />
      )}
    </View>
  );
}

const selectionKey = ({ selectedList, text }: Partial<SelectionValue>) =>
  JSON.stringify([text, selectedList?.map(({ _id }) => _id)]);

const styles = StyleSheet.create({ pressArea: { position: 'absolute', width: '100%', height: '90%' } });
