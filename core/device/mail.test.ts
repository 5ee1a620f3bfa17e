import { recordToasts, toasts } from '@/backend/toasts';
import { updateRemoteTranslations } from '@/i18n/i18n';
import { composeMail, isMailAvailable } from '@/platform/mail';
import { handleSendingSystemEmail, sendSystemMail } from './mail';

jest.mock('@/platform/mail', () => ({ composeMail: jest.fn(), isMailAvailable: jest.fn(async () => true) }));

beforeAll(async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {}); // hides the warning that remote texts can't be loaded
  await updateRemoteTranslations();
});

beforeEach(recordToasts);

test("an attachment that can't be downloaded is left out of the mail", async () => {
  await sendSystemMail({
    recipients: ['a@b.co'],
    attachments: ['http://127.0.0.1:1/list.pdf', 'file:///own.pdf'],
  });
  expect(composeMail).toHaveBeenCalledWith({ recipients: ['a@b.co'], attachments: ['file:///own.pdf'] });
  expect(toasts).toEqual([]);
});

test('HTML in the name of a vehicle model is escaped in the mail', async () => {
  await handleSendingSystemEmail('a@b.co', 'file:///own.pdf', 'X1 <img src="x">');
  expect(composeMail).toHaveBeenLastCalledWith(
    expect.objectContaining({
      body: expect.stringMatching(/^<b>[^<>]*X1 &#60;img src=&#34;x&#34;&#62;<\/b>$/),
    }),
  );
  expect(toasts).toEqual([expect.stringMatching(/^success: /)]);
});

test("an error is shown when the mail composer can't be opened", async () => {
  jest.mocked(composeMail).mockRejectedValueOnce(new Error('No activity'));
  expect(await sendSystemMail({ recipients: ['a@b.co'] })).toBe(false);
  expect(toasts).toEqual(['error: Something Went Wrong']);
});

test('an error is shown when the device has no mail app', async () => {
  jest.mocked(isMailAvailable).mockResolvedValueOnce(false);
  await handleSendingSystemEmail('a@b.co', 'file:///own.pdf', 'X1');
  expect(toasts).toEqual(['error: Mail services are not available on this device']);
});
