/** Whether a master list may be answered from the device's cache while the network is reachable. */
export enum FetchType {
  OFFLINE = 'offline',
  ONLINE = 'online',
}

/** Which contact of a customer a duplicate check is about. */
export enum DuplicateType {
  EMAIL = 'email',
  PHONE = 'phone',
}
