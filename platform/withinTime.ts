/** Returns the result of the work, or undefined if it takes longer than the given time. The work itself continues. */
export async function withinTime<Answer>(
  milliseconds: number,
  work: Promise<Answer>,
): Promise<Answer | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<undefined>(done => {
    timer = setTimeout(() => done(undefined), milliseconds);
  });
  try {
    return await Promise.race([work, limit]);
  } finally {
    clearTimeout(timer);
  }
}
