import { type startBackend } from './testClient';

/** For tests: returns a function that waits until the app has received the responses to all its requests. */
export function watchNetwork({ app }: Pick<ReturnType<typeof startBackend>, 'app'>) {
  const { request } = app;
  let underWay = 0;
  app.request = async (...args) => {
    underWay += 1;
    try {
      return await request.apply(app, args);
    } finally {
      underWay -= 1;
    }
  };
  return async () => {
    for (let calm = 0; calm < 4; calm = underWay > 0 ? 0 : calm + 1) await new Promise(setImmediate);
  };
}
