import axios, { type AxiosAdapter } from 'axios';
import { signInApp } from '@/backend/signedInApp';
import { uploadDigitalSignature } from './fileUploads';

test('on a phone, a picture is uploaded as binary data, not as Base64 text', async () => {
  await signInApp('sales');
  const storage = jest.fn<ReturnType<AxiosAdapter>, Parameters<AxiosAdapter>>(async config => ({
    config,
    data: '',
    headers: {},
    status: 200,
    statusText: 'OK',
  }));
  axios.defaults.adapter = storage;
  expect(await uploadDigitalSignature('data:image/jpeg;base64,/9j/4AA=')).toMatch(/_signature\.jpg$/);
  // React Native itself decodes the text in `base64`, and sends binary data.
  // With credentials, the phone would look for stored cookies, and load its whole browser engine just for that.
  expect(storage.mock.lastCall?.[0]).toMatchObject({
    data: { base64: '/9j/4AA=' },
    withCredentials: false,
  });

  // This text isn't Base64, so it can never be uploaded. It is refused at once instead of being kept for another
  // attempt.
  const onFailure = jest.fn();
  await uploadDigitalSignature('data:text/html,<p>', onFailure);
  expect(onFailure).toHaveBeenCalledWith('refused');
});
