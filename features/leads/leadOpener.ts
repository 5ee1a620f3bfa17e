/** What a tap on a lead does. As long as leads have no screen of their own that is nothing: their cards take no taps. */
export const leadOpener = (_id: string): (() => void) | undefined => undefined;
