import { store } from '@/core/store/store';

const currentOutlet = () => store.getState().auth.currentOutlet;

/**
 * Detects responses that arrive too late. Call the returned function when sending a request; its result tells, once the
 * response is there, whether the response still counts. It no longer counts if the same request was sent again or the
 * user has switched the outlet.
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
