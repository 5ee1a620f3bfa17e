const pressed = ['checkbox', 'radio', 'combobox'].map(role => `[role="${role}"]:not(input)`).join();

/**
 * Lets the Space key tick check boxes and open drop-downs, as Enter does. Browsers do this only for their built-in
 * controls.
 */
export function pressWithSpace() {
  globalThis.document?.addEventListener('keydown', event => {
    const { key, target } = event;
    if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(pressed)) return;
    event.preventDefault();
    target.click();
  });
}
