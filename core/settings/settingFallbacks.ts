import { deployment } from '@/platform/deployment';
import { Config } from './config';
import {
  type CloudConfiguration,
  type EmiLimits,
  type RemoteSettings,
  type SettingsWithFallback,
  type SettingsWithoutFallback,
} from './settingTypes';

/** Built-in values of settings, used while the remote service doesn't define them. */
export const GrowthBookFallBackValues: SettingsWithFallback & { EMI_CALCULATOR_CONFIGURATION: EmiLimits } = {
  DATE_FORMAT: {
    DATE: 'DD/MM/YYYY',
    TIME: 'hh:mm A',
    DATE_WITH_TIME: 'hh:mm A, YYYY-MM-DD',
    DATE_RANGE: 'DD/MM',
    MONTH_SELECTION: 'MM/YYYY',
  },
  APP_LOCALE: 'en',
  DEFAULT_TIME_PICKER_INPUT_TYPE: 'picker',
  DEFAULT_CALENDAR_WEB_VIEW: 'day',

  DEALER_SEPARATOR: '-',
  BASE_URL: deployment.BASE_URL,
  GOOGLE_MAP_API_KEY: {
    android: deployment.GOOGLE_MAP_API_KEY,
    ios: deployment.GOOGLE_MAP_API_KEY,
    web: deployment.GOOGLE_MAP_API_KEY,
  },
  VAP_LINK: '',
  APP_UPDATE: {
    IOS_CURRENT_VERSION: '1.0.0',
    IS_FORCE_UPDATE: false,
    CURRENT_VERSION: '1.0.0',
    ANDROID_CURRENT_VERSION: '1.0.0',
    APP_UPDATE_IOS_LINK: deployment.APP_UPDATE_IOS_LINK,
    APP_UPDATE_ANDROID_LINK: deployment.APP_UPDATE_ANDROID_LINK,
  },

  MAX_MOBILE_NUMBER_LIMIT: 10,
  MOBILE_NUMBER_VALIDATION_CONFIG: {
    allowPrefix: ['+91'],
    sequence: [
      { allowed: ['30', '31', '40', '41', '51', '64', '68', '69', '70', '71'] },
      { allowed: ['67', '54', '32'] },
      { allowed: ['45', '12'] },
    ],
    remainingDigitsLength: 6,
    digitsOnly: true,
    minLength: 8,
    maxLength: 12,
  },
  CUSTOMER_NAME_CONFIG: ['CUSTOMER_FIRST_NAME', 'CUSTOMER_MIDDLE_NAME', 'CUSTOMER_LAST_NAME'],
  ADDRESS_LEVEL_CONFIG: [1, 2, 3, 4, 5],
  ENQUIRY_ADDRESS_LEVEL_CONFIG: [1, 2, 3, 4, 5],
  ADDRESS_LEVEL_MANDATORY: [],
  ADDRESS_LINE_CONFIG: [1, 2],

  ENQUIRY_TITLE_VALUE: 'Mr.',
  ENQUIRY_SOURCE_HIDE_LIST: [],
  ENQUIRY_FILTER_REMOVE: [],
  ENQUIRY_CONSENT_HIDE: [],
  CONSENT_DISABLED_SOURCE_LIST: [Config.TELECALLING_SOURCE_ID, Config.INBOUND_CALLS_SOURCE_ID],
  ENQUIRY_OTP_TIMER: 5,
  DEFAULT_EMAIL_METHOD: 'NO_REPLY_EMAIL',
  ID_CONFIGURATIONS: { customerCorporateId: Config.CUSTOMER_TYPE_CORPORATE },
  NEXT_FOLLOWUP_EXTENDED_DAYS: 10,
  FOLLOWUP_AUTO_VALUE: 1,
  REQUEST_TO_LOST_REASON_ID: { delayDate: [], lostRemarks: [] },

  CTA_HIDE_ENQUIRY_STATUS_LIST: [],
  CTA_HIDE_PREBOOKING_STATUS_LIST: [],
  CTA_BUTTONS_ENABLE_STATUS: { UPDATE_ENQUIRY: [], UPDATE_PREBOOKING: [], REASSIGN_ENQUIRY: [] },

  PREBOOKING_STEP_CONFIG: [1, 2, 3, 4, 5, 6, 7, 8, 9],
  ALLIED_BUSINESS_CONFIG: [],
  DEFAULT_SALES_TYPE_VALUE: null,
  PREBOOKING_CANCEL_DISABLE_BUTTONS_STATUSES: {
    enquiryStatusToDisable: [],
    prebookingStatusToDisable: [Config.PREBOOKING_CANCELLED_ID],
  },
  ADD_FOLLOWUP_PREBOOKING_DISABLE_CONFIG: {
    disabled: false,
    enquiryDisabledStatus: [Config.DELIVERED],
    prebookingDisabledStatus: [Config.PREBOOKING_CANCELLED_ID],
  },
  DASHBOARD_PREBOOKING_FOLLOWUP_DUE_STATUS_PAYLOAD: {
    status: [Config.PREBOOKED_ID, Config.PREBOOKING_CONFIRMED_ID],
    ignore_enquiry_status: [],
  },

  VIEW_PERFORMANCE_PREBOOKING_COUNT_STATUS_LIST: [Config.PREBOOKED_ID],
  DEFINE_TARGETS_MEMBER_LIST_SORT_BY: 'SE',
  EMI_CALCULATOR_CONFIGURATION: {
    minAmount: 0,
    maxAmount: 999999,
    minMonths: 0,
    maxMonths: 36,
    minRate: 0,
    maxRate: 30,
    durationMinHint: 3,
    durationMaxHint: 36,
    rateMinHint: 10,
    rateMaxHint: 20,
  },
};

const cloudConfiguration: CloudConfiguration = {
  REGION: '',
  DIGITAL_SIGNATURE_BUCKET: '',
  DIGITAL_SIGNATURE_BUCKET_CLOUDFRONT: '',
  ID_PROOF_BUCKET: '',
  ID_PROOF_BUCKET_CLOUDFRONT: '',
  TEST_DRIVE_ROUTE_MAP_BUCKET: '',
  TEST_DRIVE_ROUTE_MAP_BUCKET_CLOUDFRONT: '',
  AGREEMENT_DOCUMENT_BUCKET: '',
  AGREEMENT_DOCUMENT_BUCKET_CLOUDFRONT: '',
};

/** Samples that show the type of settings without a built-in value. Only their types are used, never the values. */
export const settingSamples: Required<SettingsWithoutFallback> & Partial<RemoteSettings> = {
  CLOUD_CONFIGURATION: cloudConfiguration,
  COGNITO_AUTH_DOMAIN_URL: '',
  COGNITO_CLIENT_ID: '',
  CONSENT_URL: '',
  DIDOMI_CONSENTS_URL: '',
  CHAT_BOT_URL: '',
  CUSTOMER_PRIVACY_POLICY_LINK: '',
  EMPLOYEE_PRIVACY_POLICY_LINK: '',
  HELP_DESK_EMAIL_ID: '',
  DPO_EMAIL_ID: '',
  NEXT_FOLLOWUP_DATE_AUTO_PREFILL_DAYS: 0,
  PREFIX_MOBILE_NUMBER: { prefix: '', countryPhoneCodes: [] },
  DEFAULT_SALES_TYPE_VALUE: { _id: '', value: '' },
};
