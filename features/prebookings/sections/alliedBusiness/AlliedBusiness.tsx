/** What is sold with the vehicle. */
export const AlliedBusiness = () => null;
