import { Hono } from 'hono';
import { requireSignedIn } from '@/backend/http/access';
import { readBody, text } from '@/backend/http/fields';
import { paged, query } from '@/backend/http/query';
import { refuse } from '@/backend/http/refusal';
import { addressRows, provinceRecord } from '@/backend/records/addresses';
import { currencies, financiers, items } from '@/backend/records/items';
import { email, fullName, outletName, outlets, type Person } from '@/backend/records/people';
import { type Service } from '@/backend/service';

const levels = 5;

/** The operations for employees, outlets, addresses and the options of drop-downs */
export const dealershipMasters: Service = ({ records }) => {
  const employee = ({ code, firstName, middleName, lastName }: Person) => ({
    code,
    firstName,
    middleName,
    lastName,
  });
  const apps = () =>
    ['ZEP', 'DMS', 'Common Masters'].map(app => ({ app, default: app === records.defaultApp }));

  return new Hono()
    .get('/userProfile', c => {
      const person = requireSignedIn(records, c);
      return c.json({
        data: {
          outletDealer: person.outlets.map(code => ({ code, name: outletName(code) })),
          email: email(person),
          phoneNumber: person.phone,
        },
      });
    })
    .get('/userApps', c => c.json({ data: { apps: apps() } }))
    .patch('/userApps', async c => {
      records.defaultApp = text(await readBody(c), 'defaultApp');
      return c.json({ data: { apps: apps() } });
    })
    .get('/employees', c => {
      const outlet = query(c, 'dealerCode');
      const designation = query(c, 'designationCode');
      const found = records.people.filter(
        one => one.designation === designation && one.outlets.includes(outlet),
      );
      return c.json(paged(c, found.map(employee)));
    })
    .get('/dealers/:outlet/teams', c => {
      const leader = c.req.query('teamLeaderCode');
      const findName = (code: string) => {
        const person = records.people.find(one => one.code === code);
        return person ? fullName(person) : code;
      };
      const teams = records.teams.filter(
        team => team.outlet === c.req.param('outlet') && (!leader || team.leader === leader),
      );
      return c.json({
        data: teams.map(team => ({
          leader: { code: team.leader, name: findName(team.leader) },
          teamMembers: team.members.map(code => ({ code, name: findName(code) })),
        })),
      });
    })
    .get('/dealers/:outlet', c => {
      const outlet = outlets.find(one => one.code === c.req.param('outlet')) ?? refuse(404, 'No such outlet');
      return c.json({ data: { ...outlet, addressLevel1: provinceRecord(outlet.province) } });
    })
    .get('/address/:level?', c => {
      const level = Number(c.req.param('level') ?? levels);
      if (!(level >= 1 && level <= levels)) refuse(400, `There are ${levels} address levels`);
      const name = (c.req.query('name') ?? '').toLowerCase();
      const isFuzzy = c.req.query('fuzzy') === 'true';
      const found = addressRows(level).filter(row => {
        const own = row[`addressLevel${level}`]?.name.toLowerCase() ?? '';
        const isWithin = Array.from({ length: level }, (_, at) => at + 1).every(above => {
          const wanted = c.req.query(`level${above}Name`);
          return !wanted || row[`addressLevel${above}`]?.name === wanted;
        });
        return isWithin && (!name || (isFuzzy ? own.includes(name) : own === name));
      });
      return c.json(paged(c, found));
    })
    .get('/items/IDN/category/:category', c =>
      c.json({ data: items[c.req.param('category')] ?? refuse(404, 'No such category') }),
    )
    .get('/currencies', c => c.json({ data: currencies }))
    .get('/parties', c => c.json({ data: query(c, 'category') === '1' ? financiers : [] }));
};
