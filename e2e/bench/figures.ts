/**
 * One measured value. `empty` is the same measurement for an empty app, for comparison. `aim` is the value that we want
 * to reach.
 */
export type Figure = { value: number; unit: 'ms' | 'MB'; aim?: string; empty?: number };

export const megabytes = (bytes: number) => bytes / 1048576;

const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

const written = (value: number, unit: Figure['unit']) => `${value.toFixed(unit === 'MB' ? 2 : 0)} ${unit}`;

/** Prints one line for each measured value, in the order in which the values were measured. */
export function show(visits: Map<string, Figure>[]) {
  const lines = new Map(visits.flatMap(visit => [...visit]));
  for (const [line, { unit, aim, empty }] of lines) {
    const noted = visits.flatMap(visit => visit.get(line) ?? []);
    const value = median(noted.map(figure => figure.value));
    const beside = median(noted.flatMap(figure => figure.empty ?? []));
    const notes = [
      empty !== undefined && `${(value / beside).toFixed(1)} times the empty app's ${written(beside, unit)}`,
      aim && `aim: ${aim}`,
    ];
    console.log(
      `  ${line.padEnd(50)} ${written(value, unit).padStart(9)}  ${notes.filter(Boolean).join('; ')}`.trimEnd(),
    );
  }
}
