import { configure } from '@/services/testing/cannedAnswers';
import { generatePreBookingPayload } from './prebookingSource';

const state = { search: ' ', sortBy: 'PREBOOKING_CREATED_DATE', areFilterGroupsLoading: false } as const;
const plain = { submitted_on: 1, removeDateRange: true };

test.each([
  [
    'PREBOOKING' as const,
    { booking_status: ['7'], team_leader_owner_id: ['A-1'], owner_id: ['A-2'] },
    { ...plain, is_prebooking_screen: true, team_leader_owner_id: ['A-1'], owner_id: ['A-2'] },
  ],
  [
    'BOOKING' as const,
    { booking_status: ['7'], prebooking_status: ['8'] },
    { ...plain, is_booking_screen: true, status: ['7'] },
  ],
  [
    'PREBOOKING' as const,
    { followup_due_data: ['1'], prebooking_status: ['8'] },
    {
      ...plain,
      is_prebooking_screen: true,
      status: ['8'],
      followup_due_data: '1',
      ignore_enquiry_status: ['9'],
    },
  ],
])('the %s list sends the filter %j as the request fields %j', async (screen, filter, body) => {
  await configure({ DASHBOARD_PREBOOKING_FOLLOWUP_DUE_STATUS_PAYLOAD: { ignore_enquiry_status: ['9'] } });
  expect(generatePreBookingPayload(screen, { ...state, filter })).toEqual(body);
});
