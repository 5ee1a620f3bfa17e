/** Opens what was chosen in the menu once its sheet has left. */
export const afterMenu = (open: () => void) => void setTimeout(open, 100);
