import { memberOf } from '@/core/values/outsideValues';
import { asFlag, asId, asListOf, asRecord, type Read } from '@/core/values/readers';
import { get, given, patch } from '@/services/shapes/requests';
import { quietIfAny } from '@/services/shapes/zepShapes';

/** An app that the user may open. One of these apps is the user's default. */
const asUserApp = asRecord({ app: asId }, { default: asFlag });
export type UserApp = Read<typeof asUserApp>;

const asApps = asListOf(asUserApp);
const appsOf = (body: unknown) => asApps(memberOf(memberOf(body, 'data'), 'apps'));

export const fetchUserAppAccesses = quietIfAny(get('COMMON_MASTERS', 'GET_USER_APPS_URL'), appsOf);
export const updateUserApps = quietIfAny(
  patch('COMMON_MASTERS', 'GET_USER_APPS_URL', given<{ defaultApp: string }>),
  appsOf,
);
