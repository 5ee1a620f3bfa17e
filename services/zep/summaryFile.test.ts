import { openSessionExpiredModal } from '@/core/store/modal';
import { store } from '@/core/store/store';
import { configure } from '@/services/testing/cannedAnswers';
import { previewAndDownloadEnquiry } from './summaryFile';

const written: [name: string, base64: string][] = [];
jest.mock('@/platform/files', () => ({
  documentDirectory: () => '/documents/',
  writeBase64File: async (name: string, base64: string) => {
    written.push([name, base64]);
    return `/documents/${name}`;
  },
}));

const respond = (status: number, body: string) => {
  global.fetch = async () => new Response(body, { status });
};

beforeEach(() => configure());

test.each([
  ['Ayu \t Putri City 2024.pdf', /^AyuPutriCity2024\.pdf$/],
  ['../../Ayu.pdf', /^[^/]+$/],
  ['..', /^_pdf_\w{10}\.pdf$/],
])('an enquiry summary with the file name "%s" is saved in the documents folder', async (name, expected) => {
  written.length = 0;
  respond(200, '%PDF');
  const result = await previewAndDownloadEnquiry({}, name, true, true);
  expect(written).toEqual([[expect.stringMatching(expected), btoa('%PDF')]]);
  expect(result).toMatchObject({ error: false, data: `/documents/${written[0]?.[0]}` });
});

test("an enquiry summary that arrives as Base64 text isn't encoded a second time", async () => {
  written.length = 0;
  respond(200, btoa('%PDF-1.7'));
  await previewAndDownloadEnquiry({}, 'a.pdf', true, true);
  expect(written).toEqual([['a.pdf', btoa('%PDF-1.7')]]);
});

test.each([true, false])("a login page isn't a valid enquiry summary (download: %s)", async isDownload => {
  written.length = 0;
  respond(200, '<!doctype html><title>Guest network</title>');
  expect(await previewAndDownloadEnquiry({}, 'a.pdf', isDownload, true)).toMatchObject({ error: true });
  expect(written).toEqual([]);
});

test.each([
  ['the response', []],
  ['the end of the file', [new TextEncoder().encode('%PDF')]],
])('if %s doesn’t arrive within five minutes, loading an enquiry summary fails', async (_, pieces) => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  written.length = 0;
  global.fetch = (_url, { signal } = {}) => {
    const aborted = new Promise<never>((_resolve, fail) =>
      signal?.addEventListener('abort', () => fail(signal.reason)),
    );
    const body = new ReadableStream({
      start: file => pieces.forEach(piece => file.enqueue(piece)),
      pull: () => aborted,
    });
    return pieces.length > 0 ? Promise.resolve(new Response(body)) : aborted;
  };
  const result = previewAndDownloadEnquiry({}, 'a.pdf', true, true);
  await new Promise(setImmediate);
  jest.advanceTimersByTime(300_000);
  jest.useRealTimers();
  expect(await result).toMatchObject({ error: true, message: 'Network Error' });
  expect(written).toEqual([]);
});

test('if the service refuses to create an enquiry summary, the error message contains the reason', async () => {
  respond(400, JSON.stringify({ message: ['No mail', 'No phone'] }));
  const refused = await previewAndDownloadEnquiry({}, 'a.pdf', false);
  expect(refused).toMatchObject({ error: true, message: '["No mail","No phone"]' });

  for (const body of ['{}', '<html>Bad Request</html>']) {
    respond(400, body);
    expect(await previewAndDownloadEnquiry({}, 'a.pdf', false)).toMatchObject({
      message: 'common.errors.somethingWrong',
    });
  }

  store.dispatch(openSessionExpiredModal());
  respond(403, '');
  expect(await previewAndDownloadEnquiry({}, 'a.pdf', false)).toMatchObject({ message: 'Session Expired' });

  respond(500, '');
  expect(await previewAndDownloadEnquiry({}, 'a.pdf', false)).toBeUndefined();
});
