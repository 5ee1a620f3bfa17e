import { sequencesOf } from '@/backend/sequencesOf';
import { createUnansweredRequests } from './unansweredRequests';

const error = (status?: number) =>
  Object.assign(new Error('Network Error'), { response: status && { status } });

/** What can happen to a request: whether the service carries it out, and its response. */
const outcomes = {
  succeeds: { arrives: true, result: { error: false } },
  'loses its response': { arrives: true, result: { error: true, data: error() } },
  'never arrives': { arrives: false, result: { error: true, data: error(502) } },
  'is refused': { arrives: false, result: { error: true, data: error(409) } },
  'lacks new tokens': {
    arrives: false,
    result: { error: true, data: Object.assign(error(401), { isRenewalUnanswered: true }) },
  },
};
type Step = { content: string; outcome: keyof typeof outcomes };

const steps = ['red', 'blue'].flatMap(content =>
  (['succeeds', 'loses its response', 'never arrives', 'is refused'] as const).map(outcome => ({
    content,
    outcome,
  })),
);

/** Sends the contents to a service that ignores a key that it knows. Returns what is wrong with the stored contents. */
async function faultAfter(story: Step[]): Promise<string | undefined> {
  const unanswered = createUnansweredRequests<string>();
  const keys = new Set<string>();
  /** The content that may have been stored last, and how often it was since another one was sent */
  let latest = { content: '', times: 0 };
  for (const { content, outcome } of story) {
    const { arrives, result } = outcomes[outcome];
    const present = latest.content === content ? latest : { content, times: 0 };
    await unanswered.send(content, key => {
      if (arrives && !keys.has(key)) present.times += 1;
      if (arrives) keys.add(key);
      return Promise.resolve(result);
    });
    if (present.times > 1) return `${content} is stored twice`;
    if (!result.error && present.times === 0) return `${content} isn't stored`;
    if (!result.error) latest = { content: '', times: 0 };
    else if (outcome !== 'is refused') latest = present;
  }
  return undefined;
}

test('in every sequence of up to five requests, the last content wins, and a repeated one is stored once', async () => {
  for (const story of sequencesOf(steps, 5)) {
    const fault = await faultAfter(story);
    if (fault) expect([fault, ...story.map(({ content, outcome }) => `${content} ${outcome}`)]).toEqual([]);
  }
});

test('the contents that a service may have stored are listed until one of them succeeds', async () => {
  const unanswered = createUnansweredRequests<string>();
  const send = ({ content, outcome }: Step) =>
    unanswered.send(content, () => Promise.resolve(outcomes[outcome].result));
  await send({ content: 'red', outcome: 'is refused' });
  await send({ content: 'red', outcome: 'lacks new tokens' });
  expect(unanswered.read()).toEqual([]);
  for (const content of ['red', 'blue', 'red', 'red']) await send({ content, outcome: 'never arrives' });
  await send({ content: 'blue', outcome: 'is refused' });
  expect(unanswered.read()).toEqual(['red', 'blue', 'red']);
  await send({ content: 'blue', outcome: 'succeeds' });
  expect(unanswered.read()).toEqual([]);
});
