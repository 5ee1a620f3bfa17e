const pressed = ['checkbox', 'radio', 'combobox'].map(role => `[role="${role}"]:not(input)`).join();

/** The Space key ticks boxes and opens lists, as Enter does. A browser does that for its own controls only. */
export function pressWithSpace() {
  globalThis.document?.addEventListener('keydown', event => {
    const { key, target } = event;
    if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(pressed)) return;
    event.preventDefault();
    target.click();
  });
}
