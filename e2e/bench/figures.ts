/** What a visit notes. `empty` is what the empty app takes for the same. */
export type Figure = { value: number; unit: 'ms' | 'MB'; aim?: string; empty?: number };

const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

const written = (value: number, unit: Figure['unit']) => `${value.toFixed(unit === 'MB' ? 2 : 0)} ${unit}`;

/** One line for each name, in the order in which the visits noted them. */
export function show(visits: Map<string, Figure>[]) {
  const [first = new Map<string, Figure>()] = visits;
  for (const [line, { unit, aim, empty }] of first) {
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
