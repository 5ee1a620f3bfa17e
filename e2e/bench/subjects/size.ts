import { megabytes } from '@/e2e/bench/figures';
import { type Visit } from '@/e2e/bench/visit';

/**
 * Returns the compressed size of the scripts that the first page waits for. Only these have a tag in the page; scripts
 * that are loaded later don't.
 */
async function scriptsAtStart(visit: Visit, origin: string) {
  const { page } = await visit.open();
  await page.goto(origin);
  await page.getByTestId('username-input').waitFor();
  const bytes = await page.evaluate(() =>
    Array.from(document.querySelectorAll<HTMLScriptElement>('body script[src]'))
      .flatMap(({ src }) => performance.getEntriesByName(src))
      .flatMap(entry => (entry instanceof PerformanceResourceTiming ? entry : []))
      .reduce((sum, script) => sum + script.encodedBodySize, 0),
  );
  return megabytes(bytes);
}

export default async function size(visit: Visit) {
  visit.note('Scripts at start in the browser, compressed', {
    value: await scriptsAtStart(visit, visit.origins.app),
    empty: await scriptsAtStart(visit, visit.origins.empty),
    unit: 'MB',
    aim: 'below 0.8 MB',
  });
  visit.note('Android bytecode', {
    value: megabytes(Number(process.env.ANDROID_BYTES)),
    empty: megabytes(Number(process.env.EMPTY_ANDROID_BYTES)),
    unit: 'MB',
  });
}
