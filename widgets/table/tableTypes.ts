import { type ReactNode } from 'react';

export type RecordKey = string | number;

export type ColumnAlign = 'left' | 'center' | 'right';

// Functions are written as methods: the memoised rows and headers take columns of any record.
export type DataTableColumn<Item extends object = object> = {
  /** The record's field that the column shows. */
  key: string;
  title: string;
  width?: number;
  minWidth?: number;
  /** The share of the spare width, for a column without a fixed one. */
  flex?: number;
  align?: ColumnAlign;
  renderCell?(item: Item, rowIndex: number): ReactNode;
  renderHeader?(): ReactNode;
};

export type SelectionConfig = {
  selectedKeys?: ReadonlySet<RecordKey>;
  onSelectionChange: (selectedKeys: Set<RecordKey>) => void;
  /** Told after a tick in the header: everything was selected, or cleared. */
  onSelectAll?: (isEverythingSelected: boolean) => void;
};

/** What rows and header show of the selection. */
export type TableTicks = {
  selectedKeys: ReadonlySet<RecordKey>;
  allSelected: boolean;
  indeterminate: boolean;
};

export type PaginationConfig = {
  /** Counts from 1. */
  currentPage: number;
  pageSize: number;
  totalItems: number;
  onPageChange: (page: number) => void;
};

export type InfiniteScrollConfig = { onLoadMore: () => void; hasMore: boolean; isLoadingMore: boolean };

export type TableAction = {
  label: string;
  onPress: (selectedKeys: ReadonlySet<RecordKey>) => void;
  variant?: string;
  disabled?: boolean;
  testID?: string;
};
