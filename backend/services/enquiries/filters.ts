import { texts } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';
import { ownMaker } from '@/backend/records/catalogue';
import { customerTypes, leadModes, leadSources } from '@/backend/records/leadMasters';
import { ownerOf } from '@/backend/records/leads';
import {
  bookingStatuses,
  prebookingStatuses,
  type StatusKey,
  statuses,
} from '@/backend/records/leadStatuses';
import { notificationKinds } from '@/backend/records/notifications';
import { type Designation, outlets } from '@/backend/records/people';
import { success, type ZepCall, type ZepOperations } from '@/backend/services/zep';
import { type FilterListGroup } from '@/services/zep/filters';

type Choices = Record<string, string>;
type Group = { id: string; key: string; name: string; choices: (call: ZepCall) => Choices };

const named = (list: { id: string; name: string }[]): Choices =>
  Object.fromEntries(list.map(({ id, name }) => [id, name]));

const byStatus = (keys: StatusKey[]) => () => named(keys.map(key => statuses[key]));

/**
 * Returns the options of a filter for employees: the names of everybody with this role at the current outlet, by owner
 * id.
 */
const people =
  (designation: Designation) =>
  ({ records, outlet }: ZepCall): Choices =>
    Object.fromEntries(
      records.people
        .filter(person => person.designation === designation && person.outlets.includes(outlet))
        .map(person => ownerOf(outlet, person))
        .map(({ owner_id, owner_name }) => [owner_id, owner_name]),
    );

const yesOrNo = () => ({ 0: 'No', 1: 'Yes' });

const leadStatuses = Object.values(statuses).filter(
  status => status !== statuses.prebookingCancelled && status !== statuses.prebookingExpired,
);

const groups: Group[] = [
  { id: '1707312035041', key: 'status', name: 'Status', choices: () => named(leadStatuses) },
  {
    id: '1707312035042',
    key: 'model_code',
    name: 'Model',
    choices: ({ records }) =>
      named(records.catalogue.models.filter(model => model.manufacturerCode === ownMaker).map(toChoice)),
  },
  {
    id: '1707312035043',
    key: 'lead_source_id',
    name: 'Lead Source',
    // The id of a sub-source consists of the source's id and its own, separated by "-".
    choices: () =>
      named(
        leadSources.flatMap(source =>
          source.parts
            ? source.parts.map(part => ({
                id: `${source.id}-${part.id}`,
                name: `${source.name}: ${part.name}`,
              }))
            : [source],
        ),
      ),
  },
  // Don't change the ids of the next two filters: the app recognises them by id, and selects the members of a team
  // together with their team leader.
  { id: '1737631345629', key: 'team_leader_owner_id', name: 'Team Leader', choices: people('TL') },
  { id: '1707312035044', key: 'owner_id', name: 'Sales Executive', choices: people('SE') },
  { id: '1707312035045', key: 'lead_mode_id', name: 'Lead Mode', choices: () => named(leadModes) },
  {
    id: '1707312035046',
    key: 'customer_type_id',
    name: 'Customer Type',
    choices: () => named(customerTypes),
  },
  { id: '1707312035047', key: 'is_testdrive_done', name: 'Test Drive Done', choices: yesOrNo },
  { id: '1707312035048', key: 'Opened', name: 'Opened', choices: yesOrNo },
  { id: '1707312035051', key: 'prebooking_status', name: 'Status', choices: byStatus(prebookingStatuses) },
  { id: '1707312035052', key: 'booking_status', name: 'Status', choices: byStatus(bookingStatuses) },
  { id: '1707312035053', key: 'outlet_id', name: 'Outlet', choices: () => named(outlets.map(toChoice)) },
  { id: '1707312035054', key: 'is_qualified', name: 'Qualified', choices: yesOrNo },
  {
    id: '1707312035055',
    key: 'sort_by',
    name: 'Sort By',
    choices: () => ({ sorting_by_created_date: 'Enquiry Date' }),
  },
  {
    id: '1707312035056',
    key: 'notification_filters',
    name: 'Notifications',
    choices: () => notificationKinds,
  },
];

function toChoice({ code, name }: { code: string; name: string }) {
  return { id: code, name };
}

export const filterOperations: ZepOperations = {
  '/v1/filters/get-filters': call => {
    const { body } = call;
    if ('key' in body === 'not_key' in body) refuse(400, 'Either "key" or "not_key" must name the groups');
    const keys = texts(body, 'key' in body ? 'key' : 'not_key');
    const answer = groups
      .filter(group => keys.includes(group.key) === 'key' in body)
      .map(({ id, key, name, choices }): FilterListGroup => ({
        filterName: name,
        id,
        key,
        lead_list: 1,
        role_id: [],
        data: choices(call),
      }));
    return success(answer);
  },
};
