/** What the vehicle costs. */
export const PricingDetails = () => null;
