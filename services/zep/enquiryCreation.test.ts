import axios from 'axios';
import { setAuthData } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { answer, configure, sent } from '@/services/testing/cannedAnswers';
import { postCreateEnquiry } from './enquiryCreation';

const logged: string[] = [];
const enquiry = { outletId: 'KRV-1', first_name: 'Ayu', status: '1' };

beforeEach(async () => {
  await configure({ ENQUIRY_CREATE_TRACKING: true });
  logged.length = 0;
  axios.defaults.adapter = async config => {
    logged.push(String(config.data));
    return { status: 200, statusText: '', headers: {}, config, data: '' };
  };
  store.dispatch(setAuthData({ accessToken: 'secret-token' }));
});

const tracking = () => logged.filter(text => text.includes('CREATE_ENQUIRY_TRACKING'));

test('an enquiry that was saved offline is marked as such when it is sent', async () => {
  answer(() => ({ body: { webform_data_id: { $oid: 'e1' } } }));
  const result = await postCreateEnquiry(Object.freeze({ ...enquiry }), true);
  expect(result).toMatchObject({ error: false, data: { webform_data_id: { $oid: 'e1' } } });
  expect(sent[0]?.body).toEqual({ ...enquiry, enquiryFromLocalStorage: true });
  expect(tracking()).toHaveLength(1);
});

test('the response to a new enquiry may contain the id as a plain text instead of an object', async () => {
  answer(() => ({ body: { webform_data_id: 'e2' } }));
  expect(await postCreateEnquiry(enquiry)).toMatchObject({ data: { webform_data_id: { $oid: 'e2' } } });
});

test("if a new enquiry can't be sent, the log contains no credentials", async () => {
  answer(() => ({ status: 500, body: { message: 'Full' } }));
  expect(await postCreateEnquiry(enquiry)).toMatchObject({ error: true, message: 'Full' });
  const [text = '{}'] = tracking();
  expect(text).not.toContain('secret-token');
  expect(JSON.parse(JSON.parse(text).message)).toMatchObject({
    isCatchBlock: true,
    errorMessage: 'Full',
    errorResponse: { status: 500, data: { message: 'Full' } },
  });
});

test.each(['<html>Guest network</html>', '{"webform_data_id":{"$oi', '', null, {}, [], { message: ['OK'] }])(
  'a response without the id of the new enquiry counts as a failure: %j',
  async body => {
    answer(() => ({ body }));
    expect(await postCreateEnquiry(enquiry)).toMatchObject({ error: true });
  },
);
