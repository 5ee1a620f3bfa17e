/** The customer confirms and signs. */
export const Finalize = () => null;
