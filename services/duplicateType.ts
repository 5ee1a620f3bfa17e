/** The contact by which a duplicate check compares customers. */
export enum DuplicateType {
  EMAIL = 'email',
  PHONE = 'phone',
}
