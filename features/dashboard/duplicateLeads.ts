import { t } from '@/i18n/i18n';
import { type DuplicateLeadGroup, fetchDuplicateLeadsAcrossOutlets } from '@/services/zep/duplicates';
import { type FetchPage } from '@/widgets/list/pagedList';

export type DuplicateLeadCustomer = DuplicateLeadGroup & { _id: string };

export const generateDuplicateLeadAcrossOutletPayload = () => ({ limit: 10 });

/** Adds an id, because the service returns customers without one. */
const asCustomer = (group: DuplicateLeadGroup): DuplicateLeadCustomer => ({
  ...group,
  _id: [group.fullName, group.phoneNumber, group.commonEmail].join(),
});

/** Loads customers who have leads at several outlets, in the format that paged lists use. */
export const fetchDuplicateLeadCustomers: FetchPage<
  { limit: number },
  DuplicateLeadCustomer
> = async page => {
  const result = await fetchDuplicateLeadsAcrossOutlets(page);
  if (result.error) return { ...result, message: result.message ?? t('common.errors.somethingWrong') };
  const { results, totalCount } = result.data?.data ?? {};
  return { error: false, data: { data: results?.map(asCustomer), count: totalCount } };
};
