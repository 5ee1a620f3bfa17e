/** The calls of one day, the latest first */
type CallDay = { date: string; time: string[] };

/** Groups calls by day, the newest day first. The calls are texts like "2025-03-02T09:00:00.000Z", in order of time. */
export function groupByDate(calls: string[]): CallDay[] {
  const days = new Map<string, string[]>();
  for (const call of [...calls].reverse()) {
    const [date = ''] = call.split('T');
    days.set(date, [...(days.get(date) ?? []), call]);
  }
  return Array.from(days, ([date, time]) => ({ date, time }));
}
