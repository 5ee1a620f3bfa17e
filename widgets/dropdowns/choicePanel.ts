import { type OptionItem, type SelectionValue } from '@/core/selection';
import { type useNextPages } from './useNextPages';

/** What a drop-down's list needs, as a card or as a sheet. */
export type ChoicePanelProps<Item extends OptionItem> = {
  title?: string;
  data: Item[];
  value: SelectionValue<Item> | null | undefined;
  multiSelect: boolean;
  searchEnable: boolean;
  searchElsewhere?: (text: string) => void;
  pages: ReturnType<typeof useNextPages>;
  onDone: (chosen: SelectionValue<Item>) => void;
  onClose: () => void;
};
