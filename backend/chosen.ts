/** For tests: the value of a drop-down in which one option is chosen. */
export const chosen = (_id: string, value = _id) => ({ selectedList: [{ _id, value }], text: value });
