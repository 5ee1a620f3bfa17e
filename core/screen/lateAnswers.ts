import { store } from '@/core/store/store';

const currentOutlet = () => store.getState().auth.currentOutlet;

/**
 * Creates a function to call when a request is sent. It returns a second function, which tells whether the response is
 * still up to date. It isn't if the same request was sent again, or if the user has switched the outlet.
 */
export function trackAnswers() {
  const asked = new Map<string, number>();
  return (question: string) => {
    const outlet = currentOutlet();
    const turn = (asked.get(question) ?? 0) + 1;
    asked.set(question, turn);
    return () => asked.get(question) === turn && currentOutlet() === outlet;
  };
}
