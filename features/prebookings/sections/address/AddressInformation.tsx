/** Where the bill and the vehicle go. */
export const AddressInformation = () => null;
