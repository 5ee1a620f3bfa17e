/**
 * The credentials mode of requests without a session. With cookies, a phone would load its whole browser engine while
 * the app starts.
 */
export const openCredentials = 'omit';
