import { callCustomer, mailCustomer } from './links';

const mockOpened: string[] = [];
jest.mock('@/platform/links', () => ({ openLink: async (url: string) => mockOpened.push(url) }));

test("special characters in a customer's e-mail address can't add recipients to a mail", async () => {
  await mailCustomer(' ayu+cars@example.com');
  await mailCustomer('ayu@example.com,all@example.com?bcc=x&body=%0A');
  await callCustomer('+62 812-3456');
  await callCustomer('*21*0812#');
  expect(mockOpened).toEqual([
    'mailto:ayu%2Bcars@example.com',
    'mailto:ayu@example.com%2Call@example.com%3Fbcc%3Dx%26body%3D%250A',
    'tel:+62812-3456',
    'tel:210812',
  ]);
});
