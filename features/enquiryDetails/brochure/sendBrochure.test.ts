import { type FlagValues } from '@/backend/records/flags';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import {
  changeSendBrochureModal,
  openSendBrochureModal,
  resetSendBrochureModal,
  type SendBrochureModalState,
} from '@/core/store/sendBrochureModal';
import { store } from '@/core/store/store';
import { type Mail } from '@/platform/mail';
import { createBrochureSending } from './sendBrochure';

const mockPush = jest.fn();
jest.mock('expo-router', () => ({ router: { push: (route: string) => mockPush(route) } }));
const mockMails: Mail[] = [];
jest.mock('@/platform/mail', () => ({
  isMailAvailable: async () => true,
  composeMail: async (mail: Mail) => void mockMails.push(mail),
}));
const mockFiles: string[] = [];
jest.mock('@/platform/files', () => ({
  downloadFile: async (_url: string, name: string) => `file://${(mockFiles.push(name), name)}`,
}));

const onSent = jest.fn();
const onPreview = jest.fn();
const codes = { Elang: 'ELG', Harsa: 'HRS', Damar: 'DMR' };
const models = (...names: (keyof typeof codes)[]) => ({
  selectedList: names.map(name => ({ _id: codes[name], value: name })),
});

async function open(choices: Partial<SendBrochureModalState>, flags: FlagValues = {}) {
  const backend = await signInApp('sales', flags);
  for (const list of [mockMails, mockFiles]) list.length = 0;
  jest.clearAllMocks();
  store.dispatch(resetSendBrochureModal());
  store.dispatch(changeSendBrochureModal(choices));
  return {
    ...createBrochureSending('lead9', onSent, onPreview),
    lead: backend.records.leads[8],
    faults: backend.faults,
  };
}

const byMail = { isShareViaEmailSelected: true, email: ' hana@surat.example ' };
const noSms = { SMS_MODULE: true, SEND_BROCHURE_SMS_MODULE: false };

test.each<[string, Partial<SendBrochureModalState>, FlagValues]>([
  ['model', byMail, {}],
  ['chooseEmailCheckBox', { selectedModel: models('Elang'), isShareViaPhoneSelected: true }, noSms],
  ['chooseEmailPhoneNumberCheckBox', { selectedModel: models('Elang') }, {}],
  ['email', { selectedModel: models('Elang'), isShareViaEmailSelected: true }, {}],
  ['Phone', { selectedModel: models('Elang'), isShareViaPhoneSelected: true }, {}],
  ['validEmail', { selectedModel: models('Elang'), ...byMail, email: 'hana' }, {}],
])(
  'the brochure dialog shows the error "%s" instead of sending the brochure',
  async (error, choices, flags) => {
    const { onSendClick, lead } = await open(choices, flags);
    await onSendClick();
    expect(toasts).toEqual([`error: sendBrochure.errors.${error}`]);
    expect([onSent.mock.calls.length, lead?.is_brochure_sent]).toEqual([0, undefined]);
  },
);

test('a double tap on the send button sends a brochure only once', async () => {
  const { onSendClick, lead } = await open({ selectedModel: models('Elang'), ...byMail });
  await Promise.all([onSendClick(), onSendClick()]);
  expect(lead?.is_brochure_sent).toBe(true);
  expect(onSent).toHaveBeenCalledTimes(1);
  expect(store.getState().sendBrochureModal).toMatchObject({ selectedModel: null, email: '' });
});

test.each([
  [false, ['brochure-Elang.pdf', 'brochure-Damar.pdf']],
  [true, ['brochure-Elang.pdf', 'brochure-Damar.pdf']],
])(
  "if a vehicle model has no brochure, the email contains only the other models' brochures (flag CMS_API_PDF: %s)",
  async (CMS_API_PDF, files) => {
    const chosen = { selectedModel: models('Elang', 'Harsa', 'Damar'), ...byMail };
    const own = { ...chosen, emailSendingType: 'SYSTEM_APPLICATION' as const };
    const { onSendClick, onPreviewDocument } = await open(own, { CMS_API_PDF });
    await onPreviewDocument();
    expect([mockPush.mock.calls.length, onPreview.mock.calls.length]).toEqual([0, 0]);
    await onSendClick();
    expect(toasts).toEqual(Array(2).fill('error: Harsa common.actions.hasNotBrochure'));
    expect(mockFiles).toEqual(files);
    expect(mockMails).toMatchObject([
      { subject: expect.stringMatching(/^Elang, Damar /), attachments: files.map(name => `file://${name}`) },
    ]);
    expect(onSent).toHaveBeenCalledTimes(1);
  },
);

test('the brochure dialog keeps the entered email address while the user previews the brochure', async () => {
  const { onPreviewDocument, faults } = await open({ selectedModel: models('Elang'), ...byMail });
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  faults.add({ path: '/cms/api/v1/car_models/brochure/ELG', status: 500, times: 1 });
  await onPreviewDocument();
  expect(toasts).toEqual(['error: common.errors.somethingWrong']);
  store.dispatch(openSendBrochureModal('lead9'));
  await onPreviewDocument();
  expect(onPreview).toHaveBeenCalledTimes(1);
  expect(mockPush).toHaveBeenCalledTimes(1);
  store.dispatch(openSendBrochureModal('lead9'));
  expect(store.getState().sendBrochureModal).toMatchObject(byMail);
  store.dispatch(openSendBrochureModal('lead10'));
  expect(store.getState().sendBrochureModal).toMatchObject({ email: '', isShareViaEmailSelected: false });
});
