import { type Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

type FlatListWrapperProps<Item> = FlatListProps<Item> & { ref?: Ref<FlatList<Item>> };

export function FlatListWrapper<Item>(props: FlatListWrapperProps<Item>) {
  return <FlatList keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false} {...props} />;
}
