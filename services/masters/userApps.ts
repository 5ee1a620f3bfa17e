import { type CommonMastersResponse } from '@/services/serviceResult';
import { get, given, patch } from '@/services/shapes/requests';
import { quietIfAny } from '@/services/shapes/zepShapes';

/** An app that the user may open; one of them is theirs by default. */
export type UserApp = {
  app: string;
  default?: boolean;
};

const appsOf = (body: CommonMastersResponse<{ apps?: UserApp[] }>) => body.data?.apps ?? [];

export const fetchUserAppAccesses = quietIfAny(get('COMMON_MASTERS', 'GET_USER_APPS_URL'), appsOf);
export const updateUserApps = quietIfAny(
  patch('COMMON_MASTERS', 'GET_USER_APPS_URL', given<{ defaultApp: string }>),
  appsOf,
);
