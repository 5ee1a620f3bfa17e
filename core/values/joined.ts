/** The fields of several parts as one record, later ones over earlier ones. */
export const joined = <Fields extends object>(parts: Fields[]): Partial<Fields> =>
  Object.assign({}, ...parts);
