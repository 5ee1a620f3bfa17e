import { trackAnswers } from '@/core/screen/lateAnswers';
import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { type ServiceResult, shownMessage } from '@/services/serviceResult';

type StockAnswer<Data> = { data?: Data; isLoading: boolean; failure?: string };

/**
 * What a customer is told about the stock: only the newest question's answer counts, and a failure is never taken for
 * an empty stock.
 */
export function createStockQuery<Question, Data>(
  fetchStock: (question: Question) => Promise<ServiceResult<Data, string | undefined>>,
) {
  const nothing: StockAnswer<Data> = { data: undefined, isLoading: false, failure: undefined };
  const { change, ...answer } = createScreenStore(takeOver<StockAnswer<Data>>, nothing);
  const track = trackAnswers();
  return {
    ...answer,
    async ask(question: Question) {
      const isWanted = track('stock');
      change({ ...nothing, isLoading: true });
      const result = await fetchStock(question);
      if (!isWanted()) return;
      const failure = result.error ? shownMessage(result.message) : undefined;
      if (failure) toast.error(failure);
      change({ isLoading: false, data: result.error ? undefined : result.data, failure });
    },
    clear() {
      track('stock'); // what is on its way comes too late
      change(nothing);
    },
  };
}
