/** For tests: returns every sequence of up to `length` steps, the shortest first. */
export function sequencesOf<Step>(steps: Step[], length: number): Step[][] {
  const ofLength: Step[][][] = [[[]]];
  while (ofLength.length <= length)
    ofLength.push((ofLength.at(-1) ?? []).flatMap(before => steps.map(step => [...before, step])));
  return ofLength.flat();
}
