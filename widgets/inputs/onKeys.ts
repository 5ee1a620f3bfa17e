type KeyPress = { nativeEvent: { key: string }; preventDefault: () => void };

/** For a view that is also moved by keys, each with what it does. Views have them, though their types don't say so. */
export const onKeys = (steps: Partial<Record<string, () => void>>) => ({
  onKeyDown(event: KeyPress) {
    const step = steps[event.nativeEvent.key];
    if (!step) return;
    // The page would scroll.
    event.preventDefault();
    step();
  },
});
