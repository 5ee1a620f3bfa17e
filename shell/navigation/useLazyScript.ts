import { useEffect, useState } from 'react';
import { formatError } from '@/services/serviceResult';

/** What an `import()` gives: the bundler also tells at once what is already there. */
export type Import<Module> = Promise<Module> & { _result?: Module | Promise<Module> };

/** A part of the app that a browser gets once it is needed. A phone has it at once. */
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
