import { memberOf } from '@/core/values/outsideValues';
import { uuid } from '@/core/values/uuid';

/**
 * Tells whether a failed write may still have been carried out: its response was lost, or the server reported an
 * internal error. A service that refuses a write hasn't carried it out.
 */
export function isOutcomeUnknown(failure: unknown): boolean {
  if (!(failure instanceof Error)) return false;
  const status = memberOf(memberOf(failure, 'response'), 'status');
  return !(typeof status === 'number' && status >= 400 && status < 500);
}

export type Answer = { error: boolean; data?: unknown };

/**
 * Remembers the contents that a form or button has sent without getting a response, because the service may have stored
 * them. If a content is refused when it is sent again, it is still remembered, because a service may refuse a content
 * that it already has.
 */
export function createUnansweredRequests<Content>() {
  const unanswered = new Map<string, { content: Content; key: string }>();
  return {
    /** Returns all contents that the service may have stored, the oldest first. */
    read: (): Content[] => [...unanswered.values()].map(({ content }) => content),

    has: (content: Content): boolean => unanswered.has(JSON.stringify(content)),

    /**
     * Sends the content with an idempotency key. The same content keeps its key until a request succeeds, so that a
     * service that supports such keys stores the content only once.
     */
    async send<Result extends Answer>(
      content: Content,
      request: (key: string) => Promise<Result>,
    ): Promise<Result> {
      const id = JSON.stringify(content);
      const { key } = unanswered.get(id) ?? { key: uuid() };
      const result = await request(key);
      if (!result.error) unanswered.delete(id);
      else if (isOutcomeUnknown(result.data)) unanswered.set(id, { content, key });
      return result;
    },

    /**
     * Forgets all contents. Call this after the record was loaded again or saved as a whole, because earlier requests
     * no longer matter then.
     */
    clear: () => unanswered.clear(),
  };
}
