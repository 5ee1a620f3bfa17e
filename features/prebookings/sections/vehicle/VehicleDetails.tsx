/** The vehicle that is bought. */
export const VehicleDetails = () => null;
