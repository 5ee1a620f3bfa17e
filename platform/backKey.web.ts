/** A browser's back button moves through its history; there is no key. */
export const onBackKey = (_listener: () => boolean) => () => {};

/** The browser counts every visit to a tab as a page, so that the app must, too. */
export const tabHistory = 'fullHistory';
