/** Who buys. */
export const CustomerDetails = () => null;
