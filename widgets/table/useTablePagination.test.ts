import { useTablePagination } from './useTablePagination';

test.each([
  { currentPage: 1, totalItems: 95, totalPages: 5, pageRange: [1, 2, 3, 4, 5] },
  { currentPage: 1, totalItems: 0, totalPages: 1, pageRange: [1] },
  { currentPage: 1, totalItems: 200, totalPages: 10, pageRange: [1, 2, 3, 4, 5] },
  { currentPage: 4, totalItems: 200, totalPages: 10, pageRange: [2, 3, 4, 5, 6] },
  { currentPage: 9, totalItems: 200, totalPages: 10, pageRange: [6, 7, 8, 9, 10] },
])(
  'a table with $totalItems records shows the page numbers $pageRange on page $currentPage',
  ({ currentPage, totalItems, totalPages, pageRange }) => {
    const onPageChange = jest.fn();
    const pages = useTablePagination({ currentPage, pageSize: 20, totalItems, onPageChange });
    expect(pages).toMatchObject({ totalPages, pageRange });
    pages?.goToPage(99);
    expect(onPageChange).toHaveBeenLastCalledWith(totalPages);
  },
);
