import { useInsertionEffect, useState } from 'react';

type Handler = (...args: unknown[]) => unknown;

/**
 * Returns the props with event handlers (`on…`) that stay the same for the component's whole life and call the latest
 * handlers. Otherwise, each render of a form would pass new functions to all its fields and re-render them.
 */
export function useSteadyHandlers<Props extends object>(props: Props): Props {
  const [handlers] = useState(() => steadyHandlers(props));
  useInsertionEffect(() => handlers.take(props));
  return handlers.putInto(props);
}

function steadyHandlers(first: object) {
  let newest = first;
  const steady = new Map<string, Handler>();

  const steadyOne = (name: string): Handler => {
    const known = steady.get(name);
    if (known) return known;
    const handler: Handler = (...args) => {
      const action: unknown = Reflect.get(newest, name);
      return typeof action === 'function' ? action(...args) : undefined;
    };
    steady.set(name, handler);
    return handler;
  };

  return {
    take(props: object) {
      newest = props;
    },
    putInto<Props extends object>(props: Props): Props {
      const names = Object.entries(props).flatMap(([name, value]) =>
        /^on[A-Z]/.test(name) && typeof value === 'function' ? [name] : [],
      );
      return { ...props, ...Object.fromEntries(names.map(name => [name, steadyOne(name)])) };
    },
  };
}
