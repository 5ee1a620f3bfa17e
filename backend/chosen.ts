/** For tests: the selection value that a drop-down produces when one entry is chosen. */
export const chosen = (_id: string, value = _id) => ({ selectedList: [{ _id, value }], text: value });
