/**
 * Of requests without a session. The page asks for some ahead of its scripts, and a browser gives those answers only to
 * requests that are made alike.
 */
export const openCredentials = 'same-origin';
