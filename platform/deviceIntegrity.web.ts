/** Always false, because a browser can't tell. */
export const isDeviceTampered = async () => false;
