import { refuseOtherStatus } from '@/features/leads/overtaken';
import { t } from '@/i18n/i18n';
import { mayHaveWorked, type ServiceResult } from '@/services/serviceResult';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { fetchPrebookingDetails } from '@/services/zep/prebookings';

/**
 * Changes the status of a record that the user has in view, unless somebody else did so meanwhile: a cancelled booking
 * would come back to life, an invoiced one be cancelled. `send` gets the record as it is now. An attempt that got no
 * answer may have worked, so the next one may find the wanted status. Without one, the status may be any.
 */
export function statusGuard({ _id: id, status }: Pick<PrebookingRecord, '_id' | 'status'>) {
  const expected = [status];
  return async <Result extends ServiceResult>(
    wanted: string | undefined,
    send: (present: PrebookingRecord) => Promise<Result>,
  ): Promise<Result | ServiceResult<PrebookingRecord>> => {
    const present = await fetchPrebookingDetails(id);
    if (present.error) return present;
    const record = present.data;
    if (!record) return { error: true, message: t('enquiryDetails.error.notFound') };
    if (wanted && !expected.includes(record.status)) return refuseOtherStatus(record);
    const result = await send(record);
    if (mayHaveWorked(result)) expected.push(wanted);
    return result;
  };
}
