/** The Tab key goes on at the start of the sheet that has opened. Returns what takes it back to where it was. */
export function moveFocusTo(start: unknown) {
  if (!(start instanceof HTMLElement)) return;
  const sheet = start.parentElement;
  const before = document.activeElement;
  if (!sheet?.contains(before)) start.focus({ preventScroll: true });
  return () => {
    // What the sheet has led to may have the focus by now.
    const now = document.activeElement;
    const isFree = now === document.body || sheet?.contains(now);
    if (isFree && before instanceof HTMLElement) before.focus({ preventScroll: true });
  };
}
