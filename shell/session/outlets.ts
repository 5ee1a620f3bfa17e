import { toast } from '@/core/screen/toast';
import { setAuthData, setSpecificUserDetails } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { memberOf } from '@/core/values/outsideValues';
import { asId, asListOf, asRecord, asText, asTextOrBlank, type Read } from '@/core/values/readers';
import { isRefused } from '@/services/serviceResult';
import { mustAnswer } from '@/services/shapes/operation';
import { get, read } from '@/services/shapes/requests';
import { inData, quietIfAny } from '@/services/shapes/zepShapes';

/**
 * The user's profile. Fields that aren't listed here are kept, because `loginZep` sends the whole profile to the lead
 * system.
 */
const asUserProfile = asRecord(
  { outletDealer: asListOf(asRecord({ code: asId, name: asTextOrBlank })) },
  { email: asText, phoneNumber: asText },
);
export type UserProfile = Read<typeof asUserProfile>;

const fetchProfile = quietIfAny(get('COMMON_MASTERS', 'GET_USER_PROFILE_URL'), inData(asUserProfile));

/**
 * Loads and stores the user's e-mail address, phone number and outlets. If this fails, the only outlet is the one in
 * the identity token.
 */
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
  const answer = await fetchProfile();
  // Even without an error, the data can be missing: if the end of the session has cancelled the request, or if the
  // response contains no profile.
  if (answer.error || !answer.data) return undefined;
  const { outletDealer: outlets, email = '', phoneNumber: mobileNumber = '' } = answer.data;
  const own = outlets.find(outlet => outlet.code === dealerCode);
  if (outlets.length > 0) {
    store.dispatch(
      setAuthData({
        outletList: outlets.map(({ code, name }) => ({ _id: code, value: name })),
        currentOutlet: own && { _id: own.code, name: own.name },
      }),
    );
  }
  store.dispatch(setSpecificUserDetails({ email, mobileNumber }));
  return { error: false, data: answer.data };
}

const tokenOf = (body: unknown) => asId(memberOf(body, 'token'));

const fetchOutletToken = mustAnswer(
  read('ZEP_ENQUIRIES', 'CHANGE_TOKEN_DETAILS', (outlet_id: string) => ({ outlet_id })),
  'Error in CHANGE_TOKEN_DETAILS',
  { data: tokenOf, refuses: body => isRefused(body) || !tokenOf(body), refusalData: 'body' },
);

/**
 * Loads and stores the lead system's token for another outlet. The caller must then set `currentOutlet` and reload
 * everything that depends on the outlet, such as lists.
 */
export async function changeOutletId(outletId: string): ReturnType<typeof fetchOutletToken> {
  const result = await fetchOutletToken(outletId);
  if (!result.error) store.dispatch(setAuthData({ zepToken: result.data }));
  return result;
}
