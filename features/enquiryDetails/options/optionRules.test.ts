import { statuses } from '@/backend/records/leadStatuses';
import { Config } from '@/core/settings/config';
import { growthBookClient } from '@/core/settings/flagClient';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { createOptionEntries, type EnquiryOption } from './optionEntries';
import { configureVisibilityForOptionDialogData } from './optionRules';

jest.mock('expo-router', () => ({ router: { push: jest.fn() } }));

const always: EnquiryOption[] = [
  'SHARE_BROCHURE',
  'CALL_LOG',
  'FOLLOWUP_HISTORY',
  'REMARK_HISTORY',
  'LEAD_HISTORY',
  'QUOTATION_HISTORY',
  'CMP_UPDATION_LINK',
  'SEND_QUOTATION',
  'REASSIGN_ENQUIRY',
  'VAP',
  'CREATE_BOOKING',
];
const whileOpen: EnquiryOption[] = ['ADD_ENQNUIRY_FOLLOWUP', 'REQUEST_TO_LOST_SIMPLIFIED'];

const hot = { _id: '1', status: statuses.hot.id };

test.each<[string, EnquiryRecord, EnquiryOption[], EnquiryOption[]]>([
  [
    'a new enquiry offers the shortcut buttons "Interested" and "Not interested"',
    hot,
    [...whileOpen, 'UPDATE_ENQUIRY', 'CREATE_PREBOOKING'],
    ['NOT_INTRESTED_SHORTCUT', 'INTRESTED_SHORTCUT'],
  ],
  [
    'an enquiry with follow-ups offers no shortcut buttons',
    { ...hot, followup_count: 2 },
    [...whileOpen, 'UPDATE_ENQUIRY', 'CREATE_PREBOOKING'],
    [],
  ],
  [
    'an enquiry with a planned test drive offers the test-drive form',
    { ...hot, followup_count: 2, next_followup_stage_id: Config.TEST_DRIVE_ID },
    [...whileOpen, 'UPDATE_ENQUIRY', 'CREATE_PREBOOKING', 'TEST_DRIVE_FORM'],
    [],
  ],
  [
    'if only hot enquiries may be edited, the menu of a warm enquiry has no entry for editing',
    { ...hot, status: statuses.warm.id, followup_count: 2 },
    [...whileOpen, 'CREATE_PREBOOKING'],
    [],
  ],
  [
    'the menu of a pre-booked enquiry leads to the pre-booking',
    { ...hot, prebooking_doc_id: '2', followup_count: 2 },
    [...whileOpen, 'PREBOOKING_DETAILS'],
    [],
  ],
  [
    'the menu of a lost enquiry has no entry for a follow-up',
    { _id: '1', status: statuses.lost.id },
    [],
    ['INTRESTED_SHORTCUT'],
  ],
  [
    'the menu of an enquiry without a status has no entry for a follow-up',
    { _id: '1' },
    ['UPDATE_ENQUIRY'],
    ['INTRESTED_SHORTCUT'],
  ],
])('%s', async (_kind, enquiry, menu, shortcuts) => {
  const switches = [...always, ...whileOpen, 'UPDATE_ENQUIRY', 'CREATE_PREBOOKING', 'PREBOOKING', 'CMP'];
  const more = ['TEST_DRIVE_FORM', 'NOT_INTRESTED_SHORTCUT', 'INTRESTED_SHORTCUT'];
  const on = [...switches, ...more].map(key => [key, { defaultValue: true }]);
  const byStatus = { CTA_BUTTONS_ENABLE_STATUS: { defaultValue: { UPDATE_ENQUIRY: [statuses.hot.id] } } };
  await growthBookClient.setPayload({ features: { ...Object.fromEntries(on), ...byStatus } });

  const { optionData, sortcutData } = configureVisibilityForOptionDialogData({
    optionDialogData: createOptionEntries(),
    enquiryDetails: enquiry,
    isShortCutOption: true,
  });
  expect(optionData.map(({ module }) => module).sort()).toEqual([...always, ...menu].sort());
  expect(sortcutData.map(({ module }) => module)).toEqual(shortcuts);
});
