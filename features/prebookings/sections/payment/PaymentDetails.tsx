/** How the vehicle is paid. */
export const PaymentDetails = () => null;
