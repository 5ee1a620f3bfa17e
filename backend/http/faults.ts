import { setTimeout as pause } from 'node:timers/promises';

/** A simulated fault of the server, requested by a test. It affects the next `times` calls of `path`. */
type Fault = {
  /** Path of the affected calls, including the service: "/zep-enquiry/v1/leads". */
  path: string;
  /**
   * Status of the response. With 503, the body is an HTML page, like that of a server that is down. Without a status,
   * the call is only delayed.
   */
  status?: number;
  /** Error message in the response */
  message?: string;
  /** Milliseconds to wait before responding. */
  delay?: number;
  /** Number of affected calls. Default: 1. Infinity ("always" in JSON) lasts until all faults are cleared. */
  times?: number;
  /** Whether to carry out the call and lose only its response. */
  after?: boolean;
};

const downPage = '<html><body><h1>503 Service Temporarily Unavailable</h1></body></html>';

export class Faults {
  private waiting: (Fault & { times: number })[] = [];

  add(fault: Fault) {
    this.waiting.push({ times: 1, ...fault });
  }

  clear() {
    this.waiting = [];
  }

  /**
   * Applies the fault of a call, if there is one: counts the call, waits for the delay and returns the response that
   * replaces the real one.
   */
  async meet(
    path: string,
    stopped: AbortSignal,
    carryOut: () => Promise<unknown>,
  ): Promise<Response | undefined> {
    const fault = this.waiting.find(one => one.path === path);
    if (!fault) return undefined;
    fault.times -= 1;
    if (fault.times <= 0) this.waiting = this.waiting.filter(one => one !== fault);

    if (fault.delay)
      await pause(fault.delay, undefined, { signal: stopped, ref: false }).catch(() => undefined);
    if (!fault.status) return undefined;
    if (fault.after) await carryOut();
    return fault.status === 503
      ? new Response(downPage, { status: 503, headers: { 'Content-Type': 'text/html' } })
      : Response.json(
          { error: true, message: [fault.message ?? `Fault ${fault.status} on demand`] },
          { status: fault.status },
        );
  }
}
