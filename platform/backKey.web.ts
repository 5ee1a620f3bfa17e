/** A browser's back button moves through its history; there is no key. */
export const onBackKey = (_listener: () => boolean) => () => {};
