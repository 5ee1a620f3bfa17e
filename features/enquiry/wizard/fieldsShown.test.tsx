import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentType } from 'react';
import { Provider } from 'react-redux';
import { signInApp } from '@/backend/signedInApp';
import { store } from '@/core/store/store';
import { FollowupInformation } from '@/features/enquiry/followup/FollowupInformation';
import { PersonalInformation } from '@/features/enquiry/personal/PersonalInformation';
import { EnquirySummary } from '@/features/enquiry/summary/EnquirySummary';
import { VehicleInformation } from '@/features/enquiry/vehicle/VehicleInformation';
import { textIn } from '@/widgets/form/testing/filledSection';
import { createEnquiryWizard, type EnquiryWizard } from './createEnquiryWizard';
import { allShown, fillStep, steps } from './testing/filledSteps';

let mockWizard: EnquiryWizard;
jest.mock('./CreateEnquiryContext', () => ({ useCreateEnquiry: () => mockWizard }));
jest.mock('expo-router', () => ({ useIsFocused: () => true, useFocusEffect: () => {} }));

/** Returns all texts that a page shows, with one of its sections opened. */
async function textsOf(Page: ComponentType, sectionToOpen?: string) {
  await render(<Page />, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  if (sectionToOpen) await fireEvent.press(screen.getByTestId(sectionToOpen));
  const texts = JSON.stringify(screen.toJSON());
  await screen.unmount();
  return texts;
}

test.each([
  ['personal', PersonalInformation],
  ['vehicle', VehicleInformation],
  ['followup', FollowupInformation],
] as const)('all values that were entered in the %s step appear in the summary', async (name, Form) => {
  await signInApp('manager', { ...allShown, TEST_DRIVE_CHECKBOX_FEATURE: true });
  mockWizard = createEnquiryWizard({}, way => way());
  const step = steps[name];
  const texts = [...fillStep(mockWizard, step)].flatMap(([field, value]) =>
    JSON.stringify(value).includes(textIn(field)) ? textIn(field) : [],
  );
  const form = await textsOf(Form);
  expect(texts.filter(text => !form.includes(text))).toEqual([]);
  const summary = await textsOf(EnquirySummary, `enquiry-summary-${step.id}`);
  expect(texts.filter(text => !summary.includes(text))).toEqual((step.notInSummary ?? []).map(textIn));
});
