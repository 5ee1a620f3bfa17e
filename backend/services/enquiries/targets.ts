import { type Fields, number, record, text, texts } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';
import { ownersSeenBy } from '@/backend/records/leads';
import { ownerId } from '@/backend/records/people';
import { type Target } from '@/backend/records/targets';
import { done, success, type ZepOperations } from '@/backend/services/zep';

function readMonth(body: Fields): string {
  const month = text(body, 'year_month');
  return /^\d{6}$/.test(month) ? month : refuse(400, '"year_month" must be a month "YYYYMM"');
}

/** A target of one or more people, for all models together or for each named one. */
function readTargets(body: Fields): Target[] {
  const figures = record(body, 'target');
  const shared = {
    ...Object.fromEntries(Object.keys(figures).map(name => [name, number(figures, name)])),
    year_month: readMonth(body),
    is_absolute: body.is_absolute === false ? 0 : 1,
    target_percentage: Number(body.target_percentage ?? 0),
  };
  const names = texts(body, 'model');
  const codes = texts(body, 'model_code');
  const models = codes.length > 0 ? codes.map((code, at) => ({ model_code: code, model: names[at] })) : [{}];
  return texts(body, 'user_id').flatMap(user_id => models.map(model => ({ ...shared, ...model, user_id })));
}

export const targetOperations: ZepOperations = {
  '/v1/target/get-target': ({ body, records, person, outlet }) => {
    const asked = texts(body, 'user_id');
    const models = texts(body, 'model_code');
    const people =
      asked.length > 0 ? asked : ownersSeenBy(records, outlet, person).map(one => ownerId(outlet, one.code));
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

  // What is saved for a person and a month takes the place of all that was.
  '/v1/target/add-new-target': ({ body, records }) => {
    const parts: unknown[] = Array.isArray(body.data) ? body.data : [body];
    const saved = parts.flatMap((_, at) => readTargets(record({ ...parts }, String(at))));
    if (saved.length === 0) refuse(400, '"user_id" is missing');
    records.targets = records.targets.filter(
      old => !saved.some(one => one.user_id === old.user_id && one.year_month === old.year_month),
    );
    records.targets.push(...saved);
    return done('Target saved');
  },
};
