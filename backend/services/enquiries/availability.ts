import { number, optionalDay, optionalText, text } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';
import { isAway } from '@/backend/records/absences';
import { ownerId, type Person } from '@/backend/records/people';
import { type Records } from '@/backend/records/records';
import { declined, success, type ZepOperations } from '@/backend/services/zep';

function findByOwnerId(records: Records, userId: string): Person {
  const code = userId.slice(userId.lastIndexOf('-') + 1);
  return (
    records.people.find(person => person.code === code) ?? refuse(400, `Nobody has the user id ${userId}`)
  );
}

function availability(records: Records, person: Person) {
  const absence = records.absences.find(one => one.code === person.code && isAway(one));
  return { is_avalable: absence ? '2' : '1', avaibilty_can_be_changed: absence?.isFixed ? 0 : 1 };
}

export const availabilityOperations: ZepOperations = {
  '/v1/user/get-user-availability': ({ body, records }) =>
    success(availability(records, findByOwnerId(records, text(body, 'user_id')))),

  // Stores the days on which an employee gets no new leads, or deletes them. With a `user_id`, a manager does this for
  // an employee. Without one, employees do it for themselves.
  '/v1/user/user-availability': ({ body, records, person }) => {
    const userId = optionalText(body, 'user_id');
    const changed = userId ? findByOwnerId(records, userId) : person;
    if (changed !== person && person.designation === 'SE') return declined('Only managers can do this');
    if (changed === person && availability(records, person).avaibilty_can_be_changed === 0) {
      return declined('Your manager has set your availability');
    }

    records.absences = records.absences.filter(absence => absence.code !== changed.code);
    if (number(body, 'availability') === 0) {
      records.absences.push({
        code: changed.code,
        from: optionalDay(body, 'fromDate') || refuse(400, '"fromDate" is missing'),
        to: optionalDay(body, 'toDate') || refuse(400, '"toDate" is missing'),
        toManager: body.assignToSMorTL === true,
        managerId: optionalText(body, 'sm_id'),
        isFixed: changed !== person,
      });
    }
    return success(availability(records, changed));
  },

  '/v1/user/get-user-availability-id': ({ records, outlet }) =>
    success(
      records.absences.map(absence => ({
        user_id: ownerId(outlet, absence.code),
        from_date: `${absence.from}T00:00:00.000Z`,
        to_date: `${absence.to}T23:59:59.000Z`,
        assignToSMorTL: absence.toManager,
        sm_id: absence.managerId,
      })),
    ),
};
