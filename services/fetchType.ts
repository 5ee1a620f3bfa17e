/** Whether a master list may be read from the device's cache although the network is available. */
export enum FetchType {
  OFFLINE = 'offline',
  ONLINE = 'online',
}
