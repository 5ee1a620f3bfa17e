/** Which contact of a customer a duplicate check is about. */
export enum DuplicateType {
  EMAIL = 'email',
  PHONE = 'phone',
}
