import { setTimeout as pause } from 'node:timers/promises';

/** A fault on demand: what the next `times` calls of `path` suffer instead of their answer. */
type Fault = {
  /** The whole path, service included: "/zep-enquiry/v1/leads". */
  path: string;
  /** The status to answer; 503 comes as the text page of a server that is down. None: only the delay. */
  status?: number;
  /** What the refusal says */
  message?: string;
  /** Milliseconds before anything is answered. */
  delay?: number;
  /** How many calls, 1 when not given; Infinity (in JSON: "always") until it is cleared. */
  times?: number;
  /** The call is carried out all the same; only its answer is lost. */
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

  /** Counts the call, waits out the delay and gives the answer that replaces the real one, if any. */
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
