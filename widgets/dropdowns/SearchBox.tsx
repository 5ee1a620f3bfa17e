import { startTransition, useOptimistic } from 'react';
import { Input, type InputProps } from '@/widgets/inputs/Input';

type SearchBoxProps = Pick<InputProps, 'placeholder' | 'useBottomSheetInput' | 'testID'> & {
  searchText: string;
  onSearchChange: (text: string) => void;
};

/**
 * The search box of a drop-down. It shows each typed letter at once. The matching rows follow later, because rendering
 * them takes longer.
 */
export function SearchBox({ searchText, onSearchChange, ...box }: SearchBoxProps) {
  const [text, setText] = useOptimistic(searchText);
  return (
    <Input
      {...box}
      value={text}
      onChangeText={typed =>
        startTransition(() => {
          setText(typed);
          onSearchChange(typed);
        })
      }
      // When the user leaves the box, filter the rows at once. Otherwise a keyboard user could move on to rows that
      // don't match the search.
      onBlur={() => {
        if (text !== searchText) onSearchChange(text);
      }}
      returnKeyType="search"
    />
  );
}
