/** A browser gets no messages: it has no token. */
export const getPushToken = async (): Promise<string> => '';
