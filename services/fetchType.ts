/** Whether a list of choices may be read from the device's cache although the network is available. */
export enum FetchType {
  OFFLINE = 'offline',
  ONLINE = 'online',
}
