import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type OptionItem } from '@/core/values/selection';

export type UserDetails = {
  dealerCode: string;
  dealerName: string;
  /**
   * The user's role: "SE" (sales executive), "TL" (team leader), "SM" (showroom manager) or "SALESGM" (general manager)
   */
  designation: string;
  fullName: string;
  email: string;
  mobileNumber: string;
  userType: string;
  managerCode: string;
  employeeCode: string;
  userName: string;
  /** The user's owner id: outlet id, separator and employee code */
  userId: string;
  lob: string;
  businessEmail: string;
};

export type Outlet = { _id: string; name: string };

/** A currency in which the outlet sells. In lists, the base currency comes first. */
export type Currency = OptionItem & { exchangeRate?: number };

type Session = {
  cookie: string;
  zepToken: string;
  accessToken: string;
  idToken: string;
  refreshToken: string;
  currentOutlet: Outlet;
  outletList: OptionItem[];
  currency: Currency[];
  /** When and for which outlet `currency` was loaded. The day is "YYYY-MM-DD". */
  currencyDay: string;
  currencyOutletId: string;
  /** Set when the user must choose a new password: data of the identity provider, and the user's name */
  session: string;
  challengeParameters: Record<string, string>;
  username: string;
};

type AuthState = { userDetails: UserDetails } & Partial<Session>;

const sessionFields: (keyof Session)[] = [
  'cookie',
  'zepToken',
  'accessToken',
  'idToken',
  'refreshToken',
  'currentOutlet',
  'outletList',
  'currency',
  'currencyDay',
  'currencyOutletId',
  'session',
  'challengeParameters',
  'username',
];

const initialState: AuthState = {
  userDetails: {
    dealerCode: '',
    dealerName: '',
    designation: '',
    fullName: '',
    email: '',
    mobileNumber: '',
    userType: '',
    managerCode: '',
    employeeCode: '',
    userName: '',
    userId: '',
    lob: '',
    businessEmail: '',
  },
};

const slice = createSlice({
  name: 'auth',
  initialState,
  reducers: {
    /** Sets the given fields. Empty values are ignored, so it can't clear a field. */
    setAuthData(state, { payload }: PayloadAction<{ [Field in keyof Session]?: Session[Field] | null }>) {
      for (const field of sessionFields) {
        if (payload[field]) Object.assign(state, { [field]: payload[field] });
      }
    },
    setUserDetails(state, action: PayloadAction<UserDetails>) {
      state.userDetails = action.payload;
    },
    setSpecificUserDetails(state, action: PayloadAction<Partial<UserDetails>>) {
      Object.assign(state.userDetails, action.payload);
    },
    clearAuthData: () => initialState,
  },
});

export const { setAuthData, setUserDetails, setSpecificUserDetails, clearAuthData } = slice.actions;
export const authReducer = slice.reducer;
