import { signInApp } from '@/backend/signedInApp';
import { lostFields } from '@/widgets/form/testing/filledSection';
import { createEnquiryWizard } from './createEnquiryWizard';
import { openEnquiry } from './openEnquiry';
import { allShown, fillStep, steps } from './testing/filledSteps';

jest.mock('expo-router', () => ({ router: { canGoBack: () => true, back: () => {}, dismissTo: () => {} } }));

async function open(route: { id?: string; from?: string }) {
  const wizard = createEnquiryWizard(route, way => way());
  await openEnquiry(wizard);
  return wizard;
}

test.each(Object.entries(steps))(
  'an enquiry draft keeps all values that were entered in the %s step',
  async (_, step) => {
    const { records } = await signInApp('manager', allShown);
    const wizard = await open({});
    const section = step.section(wizard);
    const blank = section.read();
    const entered = fillStep(wizard, step);
    await wizard.onSaveAsDraftClick();

    const id = [...records.drafts.keys()].at(-1);
    const again = step.section(await open({ id, from: 'DRAFT_SCREEN' })).read();
    const { payload, draftPayload } = wizard.forms[step.id];
    const sent = () => [payload(), draftPayload?.()];
    expect(lostFields(section, { blank, entered, again, sent })).toEqual([]);
  },
);
