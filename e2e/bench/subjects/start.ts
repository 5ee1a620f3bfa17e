import { type Network, slow4G, type Visit } from '@/e2e/bench/visit';

const networks: Record<string, Network | undefined> = {
  'fast network': undefined,
  '300 ms of delay': { delay: 300 },
  'slow 4G': slow4G,
};

async function toTheForm(visit: Visit, origin: string, network?: Network) {
  const start = await visit.open(network);
  return start.timed(async () => {
    await start.page.goto(origin, { waitUntil: 'commit' });
    await start.page.getByTestId('username-input').fill('manager');
  });
}

export default async function start(visit: Visit) {
  for (const [name, network] of Object.entries(networks)) {
    visit.note(`Start to the sign-in form, ${name}`, {
      value: await toTheForm(visit, visit.origins.app, network),
      empty: await toTheForm(visit, visit.origins.empty, network),
      unit: 'ms',
      aim: 'twice',
    });
  }
}
