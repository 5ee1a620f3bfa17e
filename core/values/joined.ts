/** Merges the fields of several parts into one record. Later parts replace fields of earlier ones. */
export const joined = <Fields extends object>(parts: Fields[]): Partial<Fields> =>
  Object.assign({}, ...parts);
