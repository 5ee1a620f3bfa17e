import { encryptedStorage, StorageKeys } from '@/core/device/storage';
import { splitOwnerAndOutletId } from '@/core/people/ownerIds';
import { toast } from '@/core/screen/toast';
import { isOn } from '@/core/settings/remoteSettings';
import { setAuthData, setSpecificUserDetails } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { asFlag, asRecord, asText } from '@/core/values/readers';
import { t } from '@/i18n/i18n';
import { getPushToken } from '@/platform/push';
import { readSessionCookie } from '@/platform/sessionHeaders';
import { type ServiceResult } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import { inBody, quiet, quietOr, wholeBody } from '@/services/shapes/zepShapes';
import { type Tokens } from './identityProvider';
import { type UserProfile } from './outlets';

type Failure = { error: true; message: string; data?: unknown };

const askForCookie = quiet(
  read('COMMON_MASTERS', 'GET_COOKIE_URL', given<{ clearSession: true } | Partial<Tokens>>),
  inBody(asRecord({}, { isSessionExists: asFlag })),
);

// The session cookie of a user who is also signed in on another device, until they decide which session to keep. It
// isn't in the store, because the store is saved on the device: after a restart, the sign-in would count as complete.
let waitingCookie: string | undefined;

/** Opens a session at the back end. `clearSession` ends the user's session on another device. */
export async function generateCookie(
  clearSession: boolean,
): Promise<{ error: false; data: string; isSessionExists: boolean } | Failure> {
  if (clearSession) store.dispatch(setAuthData({ cookie: waitingCookie }));
  waitingCookie = undefined;
  const { accessToken, idToken, refreshToken, cookie: held } = store.getState().auth;
  const answer = await askForCookie(clearSession ? { clearSession } : { accessToken, idToken, refreshToken });
  if (answer.error) return answer;
  const { data, response } = answer;
  // When the other session has been ended, the response may contain no new cookie. The cookie from the first response
  // is then still valid.
  const cookie = response && (readSessionCookie(response.headers) || (clearSession ? held : undefined));
  if (!cookie) return { error: true, message: t('common.errors.somethingWrong') };
  const isSessionExists = !clearSession && Boolean(data?.isSessionExists);
  if (isSessionExists) waitingCookie = cookie;
  else store.dispatch(setAuthData({ cookie }));
  return { error: false, data: cookie, isSessionExists };
}

export async function getFCMToken(): Promise<string> {
  try {
    return await getPushToken();
  } catch (error) {
    toast.error((error instanceof Error && error.message) || 'Error getting FCM token');
    return '';
  }
}

const updatePushToken = quietOr(
  write('ZEP_ENQUIRIES', 'UPDATE_FCM_TOKEN', (token: string) => ({ token, device: 'android' })),
  wholeBody,
  'Error in Updating FCM Token',
  'body',
);

export async function postFCMToken(): Promise<ServiceResult | undefined> {
  // With `ZEP_LOGIN_FLOW`, `loginZep` has already sent the token.
  if (isOn('ZEP_LOGIN_FLOW')) return undefined;
  return updatePushToken(await getFCMToken());
}

const logIn = quiet(
  read('ZEP_ENQUIRIES', 'COGNITO_LOGIN_URL', given<object>),
  inBody(
    asRecord(
      {
        profile: asRecord(
          {},
          {
            user_id: asText,
            delaer_name: asText,
            full_name: asText,
            user_email: asText,
            user_mobile: asText,
            manager_code: asText,
            user_name: asText,
          },
        ),
      },
      /** The token for requests to the lead system */
      { data: asText },
    ),
  ),
);

/** Signs in to the lead system and stores its token, which all later requests to the lead system need. */
export async function loginZep(
  tokenOverrides: Partial<Tokens>,
  userData: UserProfile | undefined,
): ReturnType<typeof logIn> {
  const token = await getFCMToken();
  if (token) await encryptedStorage.setItem(StorageKeys.fcmToken, token).catch(() => false);
  const { auth } = store.getState();
  const answer = await logIn({
    awsData: {
      accessToken: tokenOverrides.accessToken || auth.accessToken,
      idToken: tokenOverrides.idToken || auth.idToken,
      refreshToken: tokenOverrides.refreshToken || auth.refreshToken,
      expiresIn: 1200,
    },
    userData,
    country: 'IDN',
    token,
    device: 'android',
  });
  if (answer.error) return answer;
  // The response has no data if it comes from the sign-in page of a public Wi-Fi network instead of the lead system.
  if (!answer.data) return { error: true, message: t('common.errors.somethingWrong') };
  const { data: zepToken, profile } = answer.data;
  const { currentOutlet, userDetails } = store.getState().auth;
  // If the response lacks details that the app needs, keep those from the identity token. The phone number and the
  // manager are cleared instead, because the user may no longer have one.
  const userId = profile.user_id || userDetails.userId;
  const [, employeeCode] = splitOwnerAndOutletId(userId);
  const dealerName = profile.delaer_name || userDetails.dealerName;
  store.dispatch(
    setAuthData({ currentOutlet: { _id: currentOutlet?._id ?? '', name: dealerName }, zepToken }),
  );
  store.dispatch(
    setSpecificUserDetails({
      dealerName,
      fullName: profile.full_name || userDetails.fullName,
      email: profile.user_email || userDetails.email,
      mobileNumber: profile.user_mobile ?? '',
      managerCode: profile.manager_code ?? '',
      employeeCode: employeeCode || userDetails.employeeCode,
      userName: profile.user_name || userDetails.userName,
      userId,
    }),
  );
  return { error: false, data: answer.data };
}
