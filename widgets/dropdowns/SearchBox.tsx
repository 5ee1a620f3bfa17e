import { startTransition, useOptimistic } from 'react';
import { Input, type InputProps } from '@/widgets/inputs/Input';

type SearchBoxProps = Pick<InputProps, 'placeholder' | 'useBottomSheetInput' | 'testID'> & {
  searchText: string;
  onSearchChange: (text: string) => void;
};

/** Shows each letter at once. The rows follow when they are drawn, which takes longer. */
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
      // Whoever goes on to the rows by keyboard finds those that they asked for.
      onBlur={() => {
        if (text !== searchText) onSearchChange(text);
      }}
      returnKeyType="search"
    />
  );
}
