import { useEffect, useState } from 'react';
import { formatError } from '@/services/serviceResult';

/**
 * The result of `import()`. The bundler adds `_result`, which is the module itself if it is already loaded, and
 * otherwise a promise.
 */
export type Import<Module> = Promise<Module> & { _result?: Module | Promise<Module> };

/**
 * Loads a script that a browser requests only when it is needed. On a phone, the script is part of the app and
 * available at once.
 */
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
