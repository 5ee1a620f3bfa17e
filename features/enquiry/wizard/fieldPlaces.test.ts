import { signInApp } from '@/backend/signedInApp';
import { createEnquiryWizard } from './createEnquiryWizard';
import { openEnquiry } from './openEnquiry';
import { allShown, fillStep, steps } from './testing/filledSteps';

jest.mock('expo-router', () => ({ router: { canGoBack: () => true, back: () => {}, dismissTo: () => {} } }));

/** Choices by their ids: a list may name them otherwise. */
const plain = (value: unknown) =>
  JSON.stringify(value, (_, part) => part?.selectedList?.[0]?._id ?? part ?? undefined);

async function open(route: { id?: string; from?: string }) {
  const wizard = createEnquiryWizard(route, way => way());
  await openEnquiry(wizard);
  return wizard;
}

test.each(Object.entries(steps))(
  'what is entered in the %s step is there when its draft is opened again',
  async (_, step) => {
    const { records } = await signInApp('manager', allShown);
    const wizard = await open({});
    const { read, write } = step.section(wizard);
    const blank = new Map(Object.entries(read()));
    const entered = fillStep(wizard, step);
    await wizard.onSaveAsDraftClick();

    const { payload, draftPayload } = wizard.forms[step.id];
    const sent = () => plain([payload(), draftPayload?.()]);
    const whole = sent();
    function faultOf(name: string) {
      write({ [name]: blank.get(name) });
      const isSent = sent() !== whole;
      write({ [name]: entered.get(name) });
      return isSent ? `${name} is sent, but doesn't come back whole` : `${name} is missing in the payload`;
    }

    const id = [...records.drafts.keys()].at(-1);
    const again = new Map(Object.entries(step.section(await open({ id, from: 'DRAFT_SCREEN' })).read()));
    const lost = [...entered.keys()].filter(name => plain(again.get(name)) !== plain(entered.get(name)));
    expect(lost.map(faultOf)).toEqual([]);
  },
);
