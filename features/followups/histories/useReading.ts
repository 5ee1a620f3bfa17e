import { useCallback, useEffect, useState } from 'react';
import { toast } from '@/core/screen/toast';
import { whileBusy } from '@/core/screen/whileBusy';
import { type ServiceResult } from '@/services/serviceResult';

export type Reading<Data> = {
  data?: Data;
  /** Why it can't be had */
  failure?: string;
  load: () => Promise<void>;
};

/** What a page reads when it opens, and again only after a failure. */
export function useReading<Data>(
  read: () => Promise<ServiceResult<Data>>,
  keepsAppBusy = true,
): Reading<Data> {
  const [ask] = useState(() => read);
  const [answer, setAnswer] = useState<Omit<Reading<Data>, 'load'>>({});
  const load = useCallback(
    () =>
      ask().then(result => {
        if (result.error) toast.error(result.message);
        setAnswer(result.error ? { failure: result.message } : { data: result.data });
      }),
    [ask],
  );
  useEffect(() => void (keepsAppBusy ? whileBusy(load) : load()), [keepsAppBusy, load]);
  return { ...answer, load };
}
