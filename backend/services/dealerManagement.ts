import { Hono } from 'hono';
import { requireApp, requirePortalOrigin, requireSignedIn } from '@/backend/http/access';
import { query } from '@/backend/http/query';
import { refuse } from '@/backend/http/refusal';
import { type Person } from '@/backend/records/people';
import { type Records } from '@/backend/records/records';
import { type Service } from '@/backend/service';

/** Whose sales count: an executive's own, a leader's team, everyone's for managers. */
function salesPeople(records: Records, outlet: string, codes: string[]): Person[] {
  const sellers = records.people.filter(
    person => person.designation === 'SE' && person.outlets.includes(outlet),
  );
  const isManager = records.people.some(
    person => codes.includes(person.code) && ['SM', 'SALESGM'].includes(person.designation),
  );
  if (codes.length === 0 || isManager) return sellers;
  const members = records.teams
    .filter(team => team.outlet === outlet && codes.includes(team.leader))
    .flatMap(team => team.members);
  return sellers.filter(person => codes.includes(person.code) || members.includes(person.code));
}

/** One person's figures, the same at every start: every other one has sold a car so far. */
function figures(person: Person) {
  const sold = Number(person.code) % 2;
  const booked = sold + 1;
  return {
    employeeCode: person.code,
    grossBooking: booked,
    netBooking: booked,
    grossRetail: sold,
    netRetail: sold,
    delivery: sold,
    totalAccessoriesValue: sold * 5_500_000,
  };
}

export const dealerManagementService: Service = ({ records }) =>
  new Hono().get('/fetchDashboardData', c => {
    requireApp(c);
    requirePortalOrigin(c);
    requireSignedIn(records, c);
    if (query(c, 'startDate') > query(c, 'endDate')) refuse(400, '"startDate" is after "endDate"');
    const codes = (c.req.query('employeeCode') ?? '').split(',').filter(Boolean);
    const people = salesPeople(records, query(c, 'dealerCode'), codes);
    return c.json({ data: people.map(figures) });
  });
