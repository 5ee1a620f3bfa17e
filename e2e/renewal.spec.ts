import { type Request } from '@playwright/test';
import { expect, signIn, test } from './app';

const isService = (request: Request) => /\/(zep-enquiry|zep-followup|masters)\//.test(request.url());
const isRenewal = (request: Request) => request.url().endsWith('/masters/generateTokens');

test('if the sign-in tokens have expired, the dashboard requests its data only after they are renewed', async ({
  page,
  request,
}) => {
  await signIn(page, 'sales');
  await page.goto('about:blank'); // cancels the first page's pending requests
  await request.post('/control/expired-tokens', { data: {} });
  await request.post('/control/faults', { data: { path: '/masters/generateTokens', delay: 1000 } });

  const sentMeanwhile: string[] = [];
  const sentAfterwards: Request[] = [];
  let renewal: 'to come' | 'under way' | 'done' = 'to come';
  page.on('request', sent => {
    if (isRenewal(sent)) renewal = 'under way';
    else if (isService(sent) && renewal === 'under way') sentMeanwhile.push(sent.url());
    else if (isService(sent) && renewal === 'done') sentAfterwards.push(sent);
  });
  page.on('response', answer => {
    if (isRenewal(answer.request())) renewal = 'done';
  });
  await page.goto('/');

  await expect.poll(() => sentAfterwards.length).toBeGreaterThan(4);
  expect(sentMeanwhile).toEqual([]);
  // The lead system's own token has expired, too, and is replaced only after the renewal. So requests to the lead system
  // are refused once more before they succeed.
  const lastStatuses = async () => {
    const answers = await Promise.all(sentAfterwards.map(sent => sent.response()));
    return new Set(new Map(answers.map(answer => [answer?.url(), answer?.status()])).values());
  };
  await expect.poll(lastStatuses).toEqual(new Set([200]));
});
