import { type FlagValues } from '@/backend/records/flags';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { Config } from '@/core/settings/config';
import { type OptionItem } from '@/core/values/selection';
import { createEnquirySections } from '@/features/enquiry/wizard/enquirySections';
import { createPersonalStep } from './personalStep';
import { validatePersonalInformation } from './personalStepRules';

async function openForm(flags: FlagValues = {}) {
  await signInApp('sales', { ENQUIRY_ADDRESS_LEVEL_CONFIG: [], ...flags });
  const sections = createEnquirySections({});
  const { step, actions } = createPersonalStep(sections);
  await step.lists.load();
  return { ...actions, sections, read: sections.personalInformation.read };
}

/** Returns the value that a drop-down reports when the user chooses an item. */
function choose<Item extends OptionItem>(list: Item[] | undefined, _id: string) {
  const item = list?.find(each => each._id === _id);
  if (!item) throw new Error(`${_id} isn't offered`);
  return { selectedList: [item], text: item.value };
}

test('choosing an enquiry’s source updates the list of sub-sources', async () => {
  const { read, onPersonalInformationChange, sections } = await openForm();
  const pick = (id: string) => onPersonalInformationChange('SOURCE_VALUE', choose(read().sourceList, id));
  pick(Config.EVENT_SUB_SOURCE_ID);
  expect(read().leadSubSourceList).toBe(read().eventCodeList);
  const [event] = read().leadSubSourceList ?? [];
  onPersonalInformationChange('LEAD_SUB_SOURCE_VALUE', choose(read().eventCodeList, event?._id ?? ''));

  pick(Config.TELECALLING_SOURCE_ID);
  expect(read()).toMatchObject({ leadSubSourceList: null, leadSubSourceValue: null });
  expect(sections.consentDetails.read().isConsentDisabled).toBe(true);

  pick(Config.WEB_ENQUIRY);
  expect(read().sourceValue).toBeNull();
  expect(toasts).toHaveLength(1);
  expect(sections.consentDetails.read().isConsentDisabled).toBe(false);
});

test('a stored enquiry shows its own event even if the event is no longer offered', async () => {
  const { read, preFillPersonalInformation } = await openForm();
  preFillPersonalInformation({
    lead_source_id: Config.EVENT_SUB_SOURCE_ID,
    lead_source: 'Event',
    lead_source_event_id: 'EVT1999',
    lead_source_event_name: 'Jakarta Motor Days',
  });
  expect(read().leadSubSourceValue).toEqual({
    selectedList: [{ _id: 'EVT1999', value: 'Jakarta Motor Days' }],
    text: 'Jakarta Motor Days',
  });
});

test('changing the profession keeps the sub-profession only if the new profession offers it', async () => {
  const { read, onPersonalInformationChange } = await openForm();
  const withParts = read().professionTypeList?.filter(({ subProfessionList }) => subProfessionList?.length);
  const [profession] = withParts ?? [];
  onPersonalInformationChange('PROFESSION_TYPE_VALUE', choose(withParts, profession?._id ?? ''));
  const [part] = read().subProfessionList;
  onPersonalInformationChange('SUB_PROFESSION_VALUE', choose(read().subProfessionList, part?._id ?? ''));
  onPersonalInformationChange('PROFESSION_TYPE_VALUE', choose(withParts, profession?._id ?? ''));
  expect(read().subProfessionValue?.text).toBe(part?.value);
  onPersonalInformationChange(
    'PROFESSION_TYPE_VALUE',
    choose(read().professionTypeList, Config.PROFESSION_OTHER_TYPE_ID),
  );
  expect(read()).toMatchObject({ subProfessionList: [], subProfessionValue: null });
});

test('if a customer’s name or address changes, the email address must be confirmed again', async () => {
  const { onPersonalInformationChange, customerAddress, corporateAddress, sections } = await openForm();
  const staysVerified = (change: () => void) => {
    sections.otpInformation.change({ type: 'EMAIL_VERIFIED', value: true });
    change();
    return sections.otpInformation.read().isEmailVerified;
  };
  expect(staysVerified(() => onPersonalInformationChange('CUSTOMER_LAST_NAME', 'Wijaya'))).toBe(false);
  expect(staysVerified(() => onPersonalInformationChange('EMAIL', 'a@b.example'))).toBe(false);
  expect(staysVerified(() => customerAddress.onAddressLineChange(0, 'Jl. Melati'))).toBe(false);
  expect(staysVerified(() => corporateAddress.onAddressLineChange(0, 'Jl. Melati'))).toBe(true);
  expect(staysVerified(() => onPersonalInformationChange('CORPORATE_EMAIL', 'a@b.example'))).toBe(true);
});

test('the personal information step shows the validation error of the first invalid field', async () => {
  const { read, onPersonalInformationChange, corporateAddress, customerAddress } = await openForm({
    ENQUIRY_FIRST_NAME_MANDATORY: true,
    SPECIAL_CHARACTER_RESTRICTION_NAME_MANDATORY: true,
    ENQUIRY_MOBILE_OR_EMAIL_MANDATORY: true,
    ENQUIRY_ADDRESS_1_MANDATORY: true,
    ENQUIRY_CUSTOMER_TYPE_MANDATORY: true,
    CREATE_ENQUIRY_CORPORATE_ADDRESS: true,
    CORPORATE_ENQUIRY_ADDRESS_1_MANDATORY: true,
    CREATE_ENQUIRY_SOURCE: true,
    CREATE_ENQUIRY_SOURCE_MANDATORY: true,
  });
  const fault = (mode: 'NEW' | 'EDIT' = 'NEW') =>
    validatePersonalInformation(read(), mode) ? 'none' : toasts.at(-1)?.split('.').at(-1);
  const type = (name: 'CUSTOMER_FIRST_NAME' | 'MOBILE_NUMBER' | 'EMAIL' | 'CORPORATE_EMAIL', text: string) =>
    onPersonalInformationChange(name, text);

  type('CUSTOMER_FIRST_NAME', '  ');
  expect(fault()).toBe('firstName');
  type('CUSTOMER_FIRST_NAME', 'Sri & Co');
  expect(fault()).toBe('firstNameSpecialCharacter');
  type('CUSTOMER_FIRST_NAME', 'Sri');
  expect(fault()).toBe('emailAndPhoneEnter');
  type('MOBILE_NUMBER', '021 555');
  expect(fault()).toBe('mobileNumberShouldStartWith');
  type('MOBILE_NUMBER', '081234567890');
  type('EMAIL', 'sri@');
  expect(fault()).toBe('validEmail');
  type('EMAIL', ' sri@mail.example ');
  expect(fault()).toBe('address1');
  customerAddress.onAddressLineChange(0, 'Jl. Melati 3');
  expect(fault()).toBe('customerType');

  onPersonalInformationChange(
    'CUSTOMER_TYPE_VALUE',
    choose(read().customerTypeList, Config.CUSTOMER_TYPE_CORPORATE),
  );
  type('CORPORATE_EMAIL', 'office');
  expect(fault()).toBe('corporateValidEmail');
  type('CORPORATE_EMAIL', '');
  expect(fault()).toBe('corporateAddressLine1');
  corporateAddress.onAddressLineChange(0, 'Jl. Sudirman 1');
  expect(fault()).toBe('source');
  expect(fault('EDIT')).toBe('none');
});
