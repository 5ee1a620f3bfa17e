/** Whether a master list may be answered from the device's cache while the network is reachable. */
export enum FetchType {
  OFFLINE = 'offline',
  ONLINE = 'online',
}
