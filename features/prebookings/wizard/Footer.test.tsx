import { render, screen } from '@testing-library/react-native';
import { signInApp } from '@/backend/signedInApp';
import { CreatePrebookingContext } from './CreatePrebookingContext';
import { createPrebookingWizard } from './createPrebookingWizard';
import { resolveEntry } from './entry';
import { Footer } from './Footer';

jest.mock('expo-router', () => ({}));

test.each([
  ['a new pre-booking can be saved as a draft', { from: 'CREATE_PREBOOKING_FROM_ENQUIRY' }, true, 1],
  [
    'a new pre-booking can’t be saved as a draft in a market without drafts',
    { from: 'CREATE_PREBOOKING_FROM_ENQUIRY' },
    false,
    0,
  ],
  ['a reopened draft of a pre-booking can be saved as a draft again', { from: 'DRAFT_SCREEN' }, true, 1],
  [
    'a stored pre-booking can’t be saved as a draft',
    { from: 'UPDATE_PREBOOKING_FROM_PREBOOKING', isEdit: 'true' },
    true,
    0,
  ],
  ['a booking can’t be saved as a draft', { from: 'CREATE_BOOKING_FROM_ENQUIRY' }, true, 0],
])('%s', async (_, route, DRAFT, buttons) => {
  await signInApp('sales', { DRAFT });
  const wizard = createPrebookingWizard(resolveEntry({ id: 'lead9', ...route }, null), () => {});
  await render(
    <CreatePrebookingContext value={wizard}>
      <Footer />
    </CreatePrebookingContext>,
  );
  expect(screen.queryAllByTestId('create-prebooking-save-draft-button')).toHaveLength(buttons);
});
