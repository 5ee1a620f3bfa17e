/** Makes a pre-booking or a booking, step by step. */
export const CreatePrebooking = () => null;
