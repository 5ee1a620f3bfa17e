import { chromium } from '@playwright/test';
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { createBackend } from '@/backend/app';
import { listen } from '@/backend/listen';
import { show } from './figures';
import { Visit } from './visit';

// Each file in subjects/ walks through a part of the app and notes measured values by name. It runs five times, each
// time with a new browser profile and fresh records. The median of each value is printed. Set VISITS=1 to try out a
// file.
const visits = Number(process.env.VISITS ?? 5);
const leads = 1000;

const subjects = path.join(__dirname, 'subjects');

const serve = (webRoot: string) =>
  listen(createBackend({ webRoot, leads, report: () => undefined }).app, { port: 0 });

async function measure(subject: string) {
  const { default: walk }: { default: (visit: Visit) => Promise<void> } = await import(
    path.join(subjects, subject)
  );
  const figures = [];
  for (let turn = 0; turn < visits; turn += 1) {
    const servers = await Promise.all(['dist', '.cache/gallery'].map(serve));
    const [app = '', gallery = ''] = servers.map(server => server.origin);
    const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
    const visit = new Visit(browser, { app, gallery });
    await walk(visit).catch(async (error: unknown) => {
      const reason = error instanceof Error ? error.stack : String(error);
      console.error([`${subject} ended early: ${reason}`, ...(await visit.whatIsShown())].join('\n'));
      process.exitCode = 1;
    });
    figures.push(visit.figures);
    await browser.close();
    await Promise.all(servers.map(server => server.close()));
  }
  console.log(`\n${subject}`);
  show(figures);
}

async function run() {
  const wanted = process.argv.slice(2);
  const all = readdirSync(subjects).map(file => path.parse(file).name);
  console.log(`Medians of ${visits} runs at phone size, on a processor that is slowed down four times.`);
  for (const subject of all) {
    if (wanted.length === 0 || wanted.includes(subject)) await measure(subject);
  }
}

void run();
