/** For tests: a choice of one entry, as drop-downs give it. */
export const chosen = (_id: string, value = _id) => ({ selectedList: [{ _id, value }], text: value });
