import { type Fields, number, record, text, texts } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';
import { ownerId, type Person } from '@/backend/records/people';
import { type Records } from '@/backend/records/records';
import { type Target } from '@/backend/records/targets';
import { done, success, type ZepOperations } from '@/backend/services/zep';

function readMonth(body: Fields): string {
  const month = text(body, 'year_month');
  return /^\d{6}$/.test(month) ? month : refuse(400, '"year_month" must be a month "YYYYMM"');
}

/**
 * Reads the targets for the people in `user_id`. Each person gets one target for each vehicle model in the request or,
 * without a model, a single one for all models.
 */
function readTargets(body: Fields): Target[] {
  const figures = record(body, 'target');
  const shared = {
    ...Object.fromEntries(Object.keys(figures).map(name => [name, number(figures, name)])),
    year_month: readMonth(body),
    is_absolute: body.is_absolute !== false,
    target_percentage: Number(body.target_percentage ?? 0),
  };
  const names = texts(body, 'model');
  const codes = texts(body, 'model_code');
  const models = codes.length > 0 ? codes.map((code, at) => ({ model_code: code, model: names[at] })) : [{}];
  return texts(body, 'user_id').flatMap(user_id => models.map(model => ({ ...shared, ...model, user_id })));
}

/** Lists the people whose targets a person may see: the employees under them. Executives see only their own targets. */
function membersOf({ people, teams }: Records, outlet: string, person: Person): Person[] {
  const colleagues = people.filter(one => one.outlets.includes(outlet));
  switch (person.designation) {
    case 'SALESGM':
      return colleagues.filter(one => ['SE', 'TL', 'SM'].includes(one.designation));
    case 'SM':
      return colleagues.filter(one => ['SE', 'TL'].includes(one.designation));
    case 'TL': {
      const team = teams.find(one => one.outlet === outlet && one.leader === person.code);
      return colleagues.filter(one => team?.members.includes(one.code));
    }
    default:
      return [person];
  }
}

/**
 * Tells whether a new target replaces an old one of the same person and month. A target for all models replaces those
 * for single models, and the other way round.
 */
const replaces = (saved: Target, old: Target) =>
  saved.user_id === old.user_id &&
  saved.year_month === old.year_month &&
  (!saved.model_code || !old.model_code || saved.model_code === old.model_code);

export const targetOperations: ZepOperations = {
  '/v1/target/get-target': ({ body, records, person, outlet }) => {
    const asked = texts(body, 'user_id');
    const models = texts(body, 'model_code');
    const people =
      asked.length > 0 ? asked : membersOf(records, outlet, person).map(one => ownerId(outlet, one.code));
    const month = readMonth(body);
    return success(
      records.targets.filter(
        target =>
          target.year_month === month &&
          people.includes(target.user_id) &&
          (models.length === 0 || models.includes(target.model_code ?? '')),
      ),
    );
  },

  '/v1/target/add-new-target': ({ body, records }) => {
    const parts: unknown[] = Array.isArray(body.data) ? body.data : [body];
    const saved = parts.flatMap((_, at) => readTargets(record({ ...parts }, String(at))));
    if (saved.length === 0) refuse(400, '"user_id" is missing');
    records.targets = records.targets.filter(old => !saved.some(one => replaces(one, old)));
    records.targets.push(...saved);
    return done('Target saved');
  },
};
