import axios from 'axios';
import { axiosInstance } from '@/core/http/client';
import { growthBookClient } from '@/core/settings/flagClient';
import { setIsInternetAvailable } from '@/core/store/app';
import { setAuthData, setSpecificUserDetails } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { features, type FlagValues } from './records/flags';
import { fullName, lineOfBusiness, outletName, ownerId } from './records/people';
import { startBackend } from './testClient';
import { recordToasts } from './toasts';

const origin = 'http://dealership.example';

/**
 * For tests: starts a new back end and signs a sample user in. All requests of the app then go to this back end,
 * without a network. `toasts` contains the messages that the app has shown.
 */
export async function signInApp(userName: string, flags: FlagValues = {}) {
  recordToasts();
  const backend = startBackend({ flags });
  const person = backend.records.people.find(one => one.userName === userName);
  const [outlet] = person?.outlets ?? [];
  if (!person || !outlet) throw new Error(`Nobody is called ${userName}`);

  const { headers } = await backend.signIn(userName);
  store.dispatch(
    setAuthData({
      cookie: headers['x-app-cookie'],
      accessToken: headers['x-api-cog'].replace('Bearer ', ''),
      zepToken: headers.authorization.replace('Bearer ', ''),
      currentOutlet: { _id: outlet, name: outletName(outlet) },
    }),
  );
  store.dispatch(
    setSpecificUserDetails({
      designation: person.designation,
      employeeCode: person.code,
      fullName: fullName(person),
      lob: lineOfBusiness,
      userId: ownerId(outlet, person.code),
    }),
  );
  store.dispatch(setIsInternetAvailable(true));
  await growthBookClient.setPayload({ features: features(origin, flags) });

  const send: typeof fetch = async (target, init) => backend.app.request(new Request(target, init));
  // Redirect `axios` and `fetch`, too, because uploads and the renewal of tokens don't use `axiosInstance`.
  for (const { defaults } of [axiosInstance, axios])
    Object.assign(defaults, { adapter: 'fetch', env: { fetch: send } });
  globalThis.fetch = send;
  return backend;
}
