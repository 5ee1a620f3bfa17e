export type ToastKind = 'success' | 'error' | 'warning' | 'info' | 'loading';

export type ToastDisplay = {
  show(kind: ToastKind, text: string, id?: string): void;
  /** Without an id: all of them. */
  dismiss(id?: string): void;
};

let display: ToastDisplay | undefined;
let waiting: ((display: ToastDisplay) => void)[] = [];

function whenDisplayed(action: (display: ToastDisplay) => void) {
  if (display) action(display);
  else waiting.push(action);
}

/** Messages sent before the first display is there appear once it is. */
export function setToastDisplay(newDisplay: ToastDisplay) {
  display = newDisplay;
  const early = waiting;
  waiting = [];
  early.forEach(action => action(newDisplay));
}

export const toast = {
  success: (text: string) => whenDisplayed(to => to.show('success', text)),
  error: (text: string) => whenDisplayed(to => to.show('error', text)),
  warning: (text: string) => whenDisplayed(to => to.show('warning', text)),
  info: (text: string) => whenDisplayed(to => to.show('info', text)),
  /** Stays until it is dismissed by its id. */
  loading: (text: string, options: { id: string }) =>
    whenDisplayed(to => to.show('loading', text, options.id)),
  dismiss: (id?: string) => whenDisplayed(to => to.dismiss(id)),
};
