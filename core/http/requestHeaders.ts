import { isOn } from '@/core/settings/remoteSettings';
import { store } from '@/core/store/store';
import { deployment } from '@/platform/deployment';
import { type WantedHeaders } from '@/platform/sessionHeaders';
import { checkAPIName, isServiceUrl } from './apiKind';

const USER_AGENT = 'Mozilla/5.0 (Linux; Android 11; Pixel 5) AppleWebKit/537.36';

// Operations for the customer's consent. They need a separate API key.
const consentOperations = [
  'update-cmp-data',
  'restful/verify-user-otp',
  'restful/send-user-otp',
  'restful/get-dlra-translation',
];

/**
 * Returns all headers of a request to a URL. Only the app's own services get the credentials of the current session.
 */
export function requestHeaders(url: string): WantedHeaders {
  return { 'user-agent': USER_AGENT, ...(isServiceUrl(url) ? serviceHeaders(url) : undefined) };
}

function serviceHeaders(url: string): WantedHeaders {
  const { accessToken, cookie, idToken, zepToken } = store.getState().auth;
  const portal = { origin: deployment.ZEP_PORTAL_ORIGIN, 'user-app': 'DEALORA', Cookie: cookie || null };

  switch (checkAPIName(url)) {
    case 'CMS_API':
      return { 'x-api-cog': bearer(accessToken) };
    case 'DYNAMO_DB_API':
      return { 'x-api-key': deployment.SERVICE_API_KEY };
    case 'COMMON_MATERS_API':
    case 'DMS_API':
    case 'GENERATE_TOKEN_COMMON_MASTERS_API':
      return portal;
    case 'ZEP_ENQUIRY_API':
    case 'ZEP_FOLLOWUP_API': {
      const forConsent = consentOperations.some(operation => url.includes(operation));
      return {
        ...portal,
        'x-api-key': forConsent ? deployment.CONSENT_API_KEY : deployment.SERVICE_API_KEY,
        Authorization: bearer(zepToken || accessToken),
        idtoken: isOn('ZEP_LOGIN_FLOW') ? null : bearer(idToken),
        'x-api-cog': bearer(accessToken),
      };
    }
    default:
      return {};
  }
}

const bearer = (token: string | undefined) => (token ? `Bearer ${token}` : null);
