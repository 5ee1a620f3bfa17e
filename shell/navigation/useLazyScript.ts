import { useEffect, useState } from 'react';
import { formatError } from '@/services/serviceResult';

/** What `import()` returns. The bundler adds `_result`, which is available at once if the module is already loaded. */
export type Import<Module> = Promise<Module> & { _result?: Module | Promise<Module> };

/** Loads a part of the app that a browser gets only when it is needed. On a phone, it is available at once. */
export function useLazyScript<Module extends object>(load: () => Import<Module>) {
  const [underWay, setUnderWay] = useState(load);
  const [script, setScript] = useState(() =>
    underWay._result instanceof Promise ? undefined : underWay._result,
  );
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => {
    underWay.then(setScript, (error: unknown) => {
      console.warn('A part of the app could not be loaded:', formatError(error));
      setHasFailed(true);
    });
  }, [underWay]);

  const loadAgain = () => {
    setHasFailed(false);
    setUnderWay(load());
  };
  return { script, hasFailed, loadAgain };
}
