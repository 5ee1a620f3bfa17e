/**
 * The credentials mode of requests without a session. The page sends some of them before its scripts are loaded, and a
 * browser reuses these responses only for requests with the same mode.
 */
export const openCredentials = 'same-origin';
