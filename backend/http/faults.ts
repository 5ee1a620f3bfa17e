import { setTimeout as pause } from 'node:timers/promises';

/** A simulated error or delay, requested by a test. It affects the next `times` calls of `path`. */
type Fault = {
  /** Path of the affected calls, including the service: "/zep-enquiry/v1/leads". */
  path: string;
  /**
   * Status of the error response. With 503, the response is an HTML page, like that of a web server whose services are
   * down. Without a status, the call is only delayed.
   */
  status?: number;
  /** Error message in the response */
  message?: string;
  /** Milliseconds to wait before the response */
  delay?: number;
  /** Number of affected calls. Default: 1. Infinity ("always" in JSON) lasts until all faults are cleared. */
  times?: number;
  /** True if the call is carried out before the error is returned, as if only its response was lost. */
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
   * Simulates the error or delay that a test has requested for this path. Returns the error response, or undefined if
   * the call should be carried out as usual.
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
