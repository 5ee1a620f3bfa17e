import { readFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium, type Page } from '@playwright/test';
import { createBackend } from '@/backend/app';
import { listen } from '@/backend/listen';
import { samplePassword } from '@/backend/records/people';

const leads = 1000;
const slowdown = 4;

const show = (what: string, figure: string) => console.log(`${what.padEnd(46)} ${figure.padStart(12)}`);

function bundleSize() {
  // Those that the page names: others are downloaded when they are needed, or never.
  const page = readFileSync(path.join('dist', 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="(.+?)"/g)].map(([, name = '']) =>
    readFileSync(path.join('dist', name)),
  );
  const megabytes = (bytes: number) => `${(bytes / 1048576).toFixed(2)} MB`;
  show('Scripts at the start', megabytes(scripts.reduce((sum, script) => sum + script.length, 0)));
  show('  compressed', megabytes(scripts.reduce((sum, script) => sum + gzipSync(script).length, 0)));
}

async function timed(what: string, work: () => Promise<unknown>) {
  const start = performance.now();
  await work();
  show(what, `${(performance.now() - start).toFixed(0)} ms`);
}

/** Scrolls the list for three seconds and tells how even its frames were. */
async function scroll(page: Page) {
  const frames = await page.evaluate(async () => {
    const lists = Array.from(document.querySelectorAll('div')).filter(
      one => one.scrollHeight > one.clientHeight + 400,
    );
    const list = lists.sort((a, b) => b.clientHeight - a.clientHeight)[0];
    const times: number[] = [];
    const start = performance.now();
    for (let last = start; last - start < 3000;) {
      list?.scrollBy(0, 60);
      const now = await new Promise<number>(next => requestAnimationFrame(next));
      times.push(now - last);
      last = now;
    }
    return times.sort((a, b) => a - b);
  });
  const at = (share: number) => `${(frames[Math.floor(frames.length * share)] ?? 0).toFixed(0)} ms`;
  show('  half of the frames within', at(0.5));
  show('  95 of 100 frames within', at(0.95));
}

async function measure() {
  bundleSize();
  const server = await listen(createBackend({ webRoot: 'dist', leads }).app, { port: 0 });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  console.log(`\nProcessor slowed down ${slowdown} times:`);

  await timed('Start to a usable sign-in form', async () => {
    await page.goto(server.origin);
    await page.getByTestId('username-input').fill('manager');
  });
  await page.getByTestId('password-input').fill(samplePassword);
  await timed('Sign-in to the dashboard', async () => {
    await page.getByTestId('login-button').click();
    await page.waitForURL('**/dashboard');
    await page.getByTestId('dashboard-open-enquiries').waitFor();
  });
  await timed(`Dashboard to the list of ${leads} enquiries`, async () => {
    await page.getByTestId('dashboard-open-enquiries').click();
    await page.getByText('ENQ', { exact: false }).first().waitFor();
  });
  console.log('Scrolling that list:');
  await scroll(page);

  await browser.close();
  await server.close();
}

void measure();
