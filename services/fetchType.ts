/**
 * Where a list of choices is loaded from while the network is available: OFFLINE prefers the device's cache if it
 * contains the list, ONLINE always requests the list.
 */
export enum FetchType {
  OFFLINE = 'offline',
  ONLINE = 'online',
}
