/** Of requests without a session. For their cookies a phone would load its whole browser engine while the app starts. */
export const openCredentials = 'omit';
