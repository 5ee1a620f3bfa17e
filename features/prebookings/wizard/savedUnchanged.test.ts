import { translations } from '@/backend/records/translations';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import i18n from '@/i18n/i18n';
import texts from '@/i18n/tables/en.json';
import { createWizard } from './createWizard';
import { resolveEntry } from './entry';

jest.mock('expo-router', () => ({}));

// Records hold some titles as texts.
i18n.addResourceBundle(i18n.language, 'translation', texts);
i18n.addResourceBundle(i18n.language, 'translation', translations, true, true);

test.each([
  ['an executive', true, 'NEWER'],
  ['a manager', false, 'NEWER'],
  ['a general manager', true, 'OLDER'],
] as const)(
  '%s opens a stored pre-booking and saves it: nothing has changed',
  async (_, choosesStock, kind) => {
    const { records } = await signInApp('manager', { PREBOOKING_STOCK_DETAILS: choosesStock });
    const stored = () =>
      JSON.parse(JSON.stringify(records.prebookings.find(({ _id }) => _id === 'prebooking1')));
    const before = stored();

    const route = { id: 'prebooking1', from: 'UPDATE_PREBOOKING_FROM_PREBOOKING', isEdit: 'true' };
    const wizard = createWizard(resolveEntry(route, null, kind), () => {});
    wizard.loadLists();
    await wizard.source.ask();
    await wizard.onCreatePrebookingClick();

    expect(toasts).toEqual([`success: ${texts.common.info.preBookingSuccess}`]);
    expect(stored()).toEqual(before);
  },
);
