/** A browser can't tell. */
export const isDeviceTampered = async () => false;
