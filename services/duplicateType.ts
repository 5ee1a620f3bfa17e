/** Whether a search for duplicates compares the customers' e-mail addresses or their phone numbers. */
export enum DuplicateType {
  EMAIL = 'email',
  PHONE = 'phone',
}
