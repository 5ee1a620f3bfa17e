import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors, lightTheme } from '@/widgets/theme/theme';
import { type PaginationConfig } from './tableTypes';
import { useTablePagination } from './useTablePagination';

export const TablePagination = memo(function TablePagination({ config }: { config?: PaginationConfig }) {
  const pages = useTablePagination(config);
  if (!config || !pages || pages.totalPages <= 1) return null;

  const { totalPages, pageRange, goToPage } = pages;
  const [first = 1] = pageRange;
  const last = pageRange.at(-1) ?? totalPages;
  const pageButton = (page: number) => (
    <PageButton
      key={page}
      text={String(page)}
      isCurrent={page === config.currentPage}
      onPress={() => goToPage(page)}
    />
  );
  return (
    <View style={styles.row}>
      <PageButton
        text="‹"
        name={t('common.actions.prev')}
        disabled={!pages.canGoPrev}
        onPress={pages.goPrev}
      />
      {first > 1 && pageButton(1)}
      {first > 2 && <Ellipsis />}
      {pageRange.map(pageButton)}
      {last < totalPages - 1 && <Ellipsis />}
      {last < totalPages && pageButton(totalPages)}
      <PageButton
        text="›"
        name={t('common.actions.next')}
        disabled={!pages.canGoNext}
        onPress={pages.goNext}
      />
    </View>
  );
});

type PageButtonProps = {
  text: string;
  name?: string;
  onPress: () => void;
  isCurrent?: boolean;
  disabled?: boolean;
};

function PageButton({ text, name = text, onPress, isCurrent = false, disabled = false }: PageButtonProps) {
  return (
    <Pressable
      style={[styles.button, isCurrent && styles.current, disabled && styles.disabled]}
      onPress={onPress}
      disabled={disabled}
      accessibilityLabel={name}
      accessibilityState={{ selected: isCurrent, disabled }}
    >
      <Text
        variant="h6"
        weight={isCurrent ? 'bold' : 'regular'}
        color={isCurrent ? lightColors.white : lightColors.typography}
      >
        {text}
      </Text>
    </Pressable>
  );
}

function Ellipsis() {
  return <Text color={lightColors.grey3}>…</Text>;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: lightTheme.margins.sm,
    padding: 8,
    backgroundColor: lightColors.background,
  },
  button: {
    minWidth: 36,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: lightColors.grey10,
    borderRadius: lightTheme.border.xs,
    backgroundColor: lightColors.background,
  },
  current: { backgroundColor: lightColors.primary, borderColor: lightColors.primary },
  disabled: { opacity: 0.4 },
});
