type KeyPress = { nativeEvent: { key: string }; preventDefault: () => void };

/**
 * Returns props for a view that reacts to keys. `steps` maps each key to its action. Views support `onKeyDown`,
 * although it is missing in their types.
 */
export const onKeys = (steps: Partial<Record<string, () => void>>) => ({
  onKeyDown(event: KeyPress) {
    const step = steps[event.nativeEvent.key];
    if (!step) return;
    // Prevent the browser's own reaction to the key: it would scroll the page.
    event.preventDefault();
    step();
  },
});
