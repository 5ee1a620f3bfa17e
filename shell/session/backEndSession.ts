import { type AxiosResponse } from 'axios';
import { encryptedStorage, StorageKeys } from '@/core/device/storage';
import { axiosInstance, waitingLimit } from '@/core/http/client';
import { getUrlFromConfigurations } from '@/core/http/endpoints';
import { splitOwnerAndOutletId } from '@/core/people/ownerIds';
import { toast } from '@/core/screen/toast';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { setAuthData, setSpecificUserDetails } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { getPushToken } from '@/platform/push';
import { readSessionCookie } from '@/platform/sessionHeaders';
import { formatError, type ServiceResult } from '@/services/serviceResult';
import { type Tokens } from './identityProvider';

/** Nothing: the request was cancelled. */
type Answer<Body> = AxiosResponse<Body> | undefined;

type Failure = { error: true; message: string; data?: unknown };

const failure = (fault: unknown): Failure => ({ error: true, message: formatError(fault), data: fault });

// The cookie of a sign-in that found the person signed in elsewhere and waits for their word. The store is
// kept on the device: were the cookie there, the sign-in would pass for a finished one after a restart.
let waitingCookie: string | undefined;

/** Opens the back end's session; with `clearSession` it takes over from the person's other one. */
export async function generateCookie(
  clearSession: boolean,
): Promise<{ error: false; data: string; isSessionExists: boolean } | Failure> {
  try {
    if (clearSession) store.dispatch(setAuthData({ cookie: waitingCookie }));
    waitingCookie = undefined;
    const { accessToken, idToken, refreshToken, cookie: held } = store.getState().auth;
    const response: Answer<{ isSessionExists?: boolean }> = await axiosInstance.post(
      getUrlFromConfigurations('COMMON_MASTERS', 'GET_COOKIE_URL'),
      clearSession ? { clearSession } : { accessToken, idToken, refreshToken },
      waitingLimit,
    );
    // A takeover may go on under the cookie that it came with.
    const cookie = response && (readSessionCookie(response.headers) || (clearSession ? held : undefined));
    if (!cookie) return { error: true, message: t('common.errors.somethingWrong') };
    const isSessionExists = !clearSession && Boolean(response.data.isSessionExists);
    if (isSessionExists) waitingCookie = cookie;
    else store.dispatch(setAuthData({ cookie }));
    return { error: false, data: cookie, isSessionExists };
  } catch (fault) {
    return failure(fault);
  }
}

export async function getFCMToken(): Promise<string> {
  try {
    return await getPushToken();
  } catch (fault) {
    toast.error((fault instanceof Error && fault.message) || 'Error getting FCM token');
    return '';
  }
}

export async function postFCMToken(): Promise<ServiceResult | undefined> {
  // The back-end login has carried the token already.
  if (isFeatureEnabledGrowthBook('ZEP_LOGIN_FLOW')) return undefined;
  try {
    const response: Answer<{ error?: boolean; message?: string }> = await axiosInstance.post(
      getUrlFromConfigurations('ZEP_ENQUIRIES', 'UPDATE_FCM_TOKEN'),
      { token: await getFCMToken(), device: 'android' },
    );
    if (response?.data.error) {
      const message = response.data.message || 'Error in Updating FCM Token';
      return { error: true, message, data: response.data };
    }
    return { error: false, data: response?.data, response };
  } catch (fault) {
    return failure(fault);
  }
}

export type UserProfile = {
  outletDealer?: { code: string; name: string }[];
  email?: string;
  phoneNumber?: string;
};

type LoginAnswer = {
  data: string;
  profile: {
    user_id?: string;
    delaer_name?: string;
    full_name?: string;
    user_email?: string;
    user_mobile?: string;
    manager_code?: string;
    user_name?: string;
  };
};

/** Signs in to the lead system, whose token its requests carry from then on. */
export async function loginZep(
  tokenOverrides: Partial<Tokens>,
  userData: UserProfile | undefined,
): Promise<{ error: false; data: LoginAnswer } | Failure> {
  try {
    const token = await getFCMToken();
    if (token) await encryptedStorage.setItem(StorageKeys.fcmToken, token).catch(() => false);
    const { auth } = store.getState();
    const response: Answer<LoginAnswer | undefined> = await axiosInstance.post(
      getUrlFromConfigurations('ZEP_ENQUIRIES', 'COGNITO_LOGIN_URL'),
      {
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
      },
      waitingLimit,
    );
    // The sign-in page of a public network answers any request, too.
    if (!response?.data?.profile) return { error: true, message: t('common.errors.somethingWrong') };
    const { data: zepToken, profile } = response.data;
    const { currentOutlet, userDetails } = store.getState().auth;
    // What this login leaves out stays as the identity token and the profile have it.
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
        mobileNumber: profile.user_mobile || userDetails.mobileNumber,
        managerCode: profile.manager_code || userDetails.managerCode,
        employeeCode: employeeCode || userDetails.employeeCode,
        userName: profile.user_name || userDetails.userName,
        userId,
      }),
    );
    return { error: false, data: response.data };
  } catch (fault) {
    return failure(fault);
  }
}
