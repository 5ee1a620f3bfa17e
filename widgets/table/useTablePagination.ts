import { type PaginationConfig } from './tableTypes';

const pageWindow = 5;

export function buildPageRange(currentPage: number, totalPages: number): number[] {
  const length = Math.min(pageWindow, totalPages);
  const first = Math.max(1, Math.min(currentPage - Math.floor(pageWindow / 2), totalPages - length + 1));
  return Array.from({ length }, (_, index) => first + index);
}

export function useTablePagination(config: PaginationConfig | undefined) {
  if (!config) return undefined;
  const { currentPage, pageSize, totalItems, onPageChange } = config;
  const totalPages = Math.max(1, Math.ceil(totalItems / pageSize));
  const canGoPrev = currentPage > 1;
  const canGoNext = currentPage < totalPages;
  return {
    totalPages,
    canGoPrev,
    canGoNext,
    pageRange: buildPageRange(currentPage, totalPages),
    goToPage: (page: number) => onPageChange(Math.min(Math.max(page, 1), totalPages)),
    goPrev: () => {
      if (canGoPrev) onPageChange(currentPage - 1);
    },
    goNext: () => {
      if (canGoNext) onPageChange(currentPage + 1);
    },
  };
}
