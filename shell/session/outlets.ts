import { type AxiosResponse } from 'axios';
import { axiosInstance, waitingLimit } from '@/core/http/client';
import { getUrlFromConfigurations } from '@/core/http/endpoints';
import { toast } from '@/core/screen/toast';
import { setAuthData, setSpecificUserDetails } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { formatError, type ServiceResult } from '@/services/serviceResult';
import { type UserProfile } from './backEndSession';

/** Loads the person's contacts and the outlets they may switch to; without an answer they keep the token's outlet. */
export async function getUserProfileDetails(): Promise<{ error: false; data: UserProfile } | undefined> {
  const { dealerCode, dealerName, userId } = store.getState().auth.userDetails;
  const tokenOutlet = {
    outletList: [{ _id: dealerCode, value: dealerName }],
    currentOutlet: { _id: dealerCode, name: dealerName },
  };
  store.dispatch(setAuthData(tokenOutlet));
  if (!userId) {
    toast.error('Error in fetching user id from ZEP');
    return undefined;
  }
  try {
    const response: AxiosResponse<{ data: UserProfile }> | undefined = await axiosInstance.get(
      getUrlFromConfigurations('COMMON_MASTERS', 'GET_USER_PROFILE_URL'),
      waitingLimit,
    );
    // Cancelled by a sign-out: there is nobody left to store it for.
    if (!response) return undefined;
    const profile = response.data.data;
    const outlets = profile.outletDealer ?? [];
    const own = outlets.find(outlet => outlet.code === dealerCode);
    if (outlets.length > 0) {
      store.dispatch(
        setAuthData({
          outletList: outlets.map(({ code, name }) => ({ _id: code, value: name })),
          currentOutlet: own && { _id: own.code, name: own.name },
        }),
      );
    }
    store.dispatch(
      setSpecificUserDetails({ email: profile.email ?? '', mobileNumber: profile.phoneNumber ?? '' }),
    );
    return { error: false, data: profile };
  } catch {
    return undefined;
  }
}

/** Gets the lead system's token for another outlet. The caller moves the screens there. */
export async function changeOutletId(outlet_id: string): Promise<ServiceResult<string>> {
  try {
    const response: AxiosResponse<{ error?: boolean; token?: string }> | undefined = await axiosInstance.post(
      getUrlFromConfigurations('ZEP_ENQUIRIES', 'CHANGE_TOKEN_DETAILS'),
      { outlet_id },
      waitingLimit,
    );
    const token = response?.data.token;
    if (!token || response.data.error) {
      return { error: true, message: 'Error in CHANGE_TOKEN_DETAILS', data: response?.data };
    }
    store.dispatch(setAuthData({ zepToken: token }));
    return { error: false, data: token };
  } catch (fault) {
    return { error: true, message: formatError(fault), data: fault };
  }
}
