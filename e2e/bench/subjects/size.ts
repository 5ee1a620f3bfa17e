import { megabytes } from '@/e2e/bench/figures';
import { type Visit } from '@/e2e/bench/visit';

export default async function size(visit: Visit) {
  visit.note('Android bytecode', {
    value: megabytes(Number(process.env.ANDROID_BYTES)),
    empty: megabytes(Number(process.env.EMPTY_ANDROID_BYTES)),
    unit: 'MB',
  });
}
