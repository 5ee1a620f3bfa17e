/** Does nothing, because a browser takes the focus from the field by itself. */
export const leaveField = () => {};
