/** Opens what the user has chosen in a menu, such as a dialog, once the menu's sheet has closed. */
export const afterMenu = (open: () => void) => void setTimeout(open, 100);
