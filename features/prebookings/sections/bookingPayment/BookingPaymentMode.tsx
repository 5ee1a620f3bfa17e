/** What the customer pays at once. */
export const BookingPaymentMode = () => null;
