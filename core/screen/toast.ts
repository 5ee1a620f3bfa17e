export type ToastKind = 'success' | 'error' | 'warning' | 'info' | 'loading';

export type ToastOptions = {
  /** Replaces the toast that has it, and lets it be dismissed. */
  id?: string;
  /** Smaller, under the text. */
  description?: string;
  /** In milliseconds. */
  duration?: number;
  /** A button, which also ends the toast. */
  action?: { label: string; onPress: () => void };
  /** Said by a service: a page that says the same itself takes it back. */
  isAside?: boolean;
  /** Said about work in the background: the next tap leaves it in place. */
  isBackground?: boolean;
};

type ToastDisplay = {
  show(kind: ToastKind, text: string, options?: ToastOptions): void;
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

type Listener = (kind: ToastKind, id: string, options?: ToastOptions) => void;

const listeners = new Set<Listener>();

/** Tells of each message by the id that dismisses it. What it gives ends that. */
export function listenToToasts(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** What only an aside has said so far */
const asides = new Set<string>();

const send = (kind: ToastKind) => (text: string, options?: ToastOptions) => {
  // A message without an id is known by its text.
  const id = options?.id ?? text;
  if (options?.isAside) asides.add(id);
  else asides.delete(id);
  listeners.forEach(listener => listener(kind, id, options));
  whenDisplayed(to => to.show(kind, text, options));
};

export const toast = {
  success: send('success'),
  error: send('error'),
  warning: send('warning'),
  info: send('info'),
  /** Stays until it is dismissed by its id. */
  loading: (text: string, options: { id: string }) => send('loading')(text, options),
  dismiss: (id?: string) => whenDisplayed(to => to.dismiss(id)),
  /** For a page that says so itself: an aside would lie over its "Try Again". */
  leaveToPage(text = '') {
    if (asides.delete(text)) toast.dismiss(text);
  },
};
