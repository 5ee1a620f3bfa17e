import { Hono } from 'hono';
import { requireApp, requirePortalOrigin, requireSignedIn } from '@/backend/http/access';
import { query } from '@/backend/http/query';
import { refuse } from '@/backend/http/refusal';
import { type Catalogue, ownMaker } from '@/backend/records/catalogue';
import { day } from '@/backend/records/days';
import { type Person } from '@/backend/records/people';
import { type Records } from '@/backend/records/records';
import { type Service } from '@/backend/service';

/**
 * Lists the executives whose sales are counted: those with the given codes, the team of a given team leader, or
 * everybody if a manager asks.
 */
function salesPeople(records: Records, outlet: string, codes: string[], designation?: string): Person[] {
  const sellers = records.people.filter(
    person => person.designation === 'SE' && person.outlets.includes(outlet),
  );
  if (codes.length === 0 || designation === 'SM' || designation === 'SALESGM') return sellers;
  const members = records.teams
    .filter(team => designation === 'TL' && team.outlet === outlet && codes.includes(team.leader))
    .flatMap(team => team.members);
  return sellers.filter(person => codes.includes(person.code) || members.includes(person.code));
}

/**
 * Creates the sample sales of a person: a booked vehicle and, for every second person, another one that is already
 * delivered. The result is the same at every start.
 */
function salesOf(person: Person, { models }: Catalogue) {
  const sold = models.filter(({ manufacturerCode }) => manufacturerCode === ownMaker);
  const bookings = Number(person.code) % 2 ? [1, 0] : [0];
  return bookings.map((isDelivered, at) => ({
    employeeCode: person.code,
    modelCode: sold[(Number(person.code) + at) % sold.length]?.code,
    grossBooking: 1,
    netBooking: 1,
    grossRetail: isDelivered,
    netRetail: isDelivered,
    delivery: isDelivered,
    totalAccessoriesValue: isDelivered * 5_500_000,
  }));
}

export const dealerManagementService: Service = ({ records }) =>
  new Hono().get('/fetchDashboardData', c => {
    requireApp(c);
    requirePortalOrigin(c);
    requireSignedIn(records, c);
    const [start, end] = [query(c, 'startDate'), query(c, 'endDate')];
    if (start > end) refuse(400, '"startDate" is after "endDate"');
    const isThisMonth = start <= day() && end >= `${day().slice(0, 7)}-01`;
    const listed = (name: string) => (c.req.query(name) ?? '').split(',').filter(Boolean);
    const models = listed('modelCode');
    const people = salesPeople(
      records,
      query(c, 'dealerCode'),
      listed('employeeCode'),
      c.req.query('designation'),
    );
    const sales = isThisMonth ? people.flatMap(person => salesOf(person, records.catalogue)) : [];
    return c.json({
      data: sales.filter(sale => models.length === 0 || models.includes(sale.modelCode ?? '')),
    });
  });
