import { store } from '@/core/store/store';

const currentOutlet = () => store.getState().auth.currentOutlet;

/**
 * Tells answers that still count from those that come too late. Call what it gives when asking; the result says, when
 * the answer is there, whether the same question was asked anew meanwhile or the user has switched the outlet.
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
