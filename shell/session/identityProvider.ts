import axios from 'axios';
import { waitingLimit } from '@/core/http/client';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { asId, asRecord, asTable, asText, type Read } from '@/core/values/readers';
import { t } from '@/i18n/i18n';
import { deployment } from '@/platform/deployment';
import { getRedirectUrl } from './providerPages';

export type Tokens = { accessToken: string; idToken: string; refreshToken: string };

type PasswordChallenge = { session: string; challengeParameters: Record<string, string> };

const asProviderAnswer = asRecord(
  {},
  {
    AuthenticationResult: asRecord({ AccessToken: asId, IdToken: asId }, { RefreshToken: asText }),
    ChallengeName: asText,
    Session: asText,
    ChallengeParameters: asTable(asText),
  },
);
type ProviderAnswer = Read<typeof asProviderAnswer>;

const asCodeAnswer = asRecord({ access_token: asId, id_token: asId }, { refresh_token: asText });

const NEW_PASSWORD_REQUIRED = 'NEW_PASSWORD_REQUIRED';

function identityProviderUrl(): string {
  if (deployment.IDENTITY_PROVIDER_URL) return deployment.IDENTITY_PROVIDER_URL;
  const region = getValueFromGrowthBook('CLOUD_CONFIGURATION')?.REGION;
  if (!region) throw new Error(t('common.errors.somethingWrong'));
  return `https://cognito-idp.${region}.amazonaws.com/`;
}

/**
 * Sends a request to the identity provider. Uses plain `axios`, because `axiosInstance` is made for requests with a
 * session, and logs failed requests. Requests with passwords must not be logged.
 */
async function ask(operation: string, body: Record<string, unknown>): Promise<ProviderAnswer> {
  const request = { ClientId: getValueFromGrowthBook('COGNITO_CLIENT_ID'), ...body };
  const { data } = await axios.post<unknown>(identityProviderUrl(), JSON.stringify(request), {
    headers: {
      'Content-Type': 'application/x-amz-json-1.1',
      'X-Amz-Target': `AWSCognitoIdentityProviderService.${operation}`,
    },
    ...waitingLimit,
  });
  return asProviderAnswer(data) ?? {};
}

function tokensOf({ AuthenticationResult: result }: ProviderAnswer): Tokens {
  if (!result) throw new Error(t('common.errors.somethingWrong'));
  const { AccessToken, IdToken, RefreshToken = '' } = result;
  return { accessToken: AccessToken, idToken: IdToken, refreshToken: RefreshToken };
}

/**
 * Returns the user's tokens. If the provider first requires a new password, returns the data that is needed to set one.
 */
export async function signInWithPassword(
  username: string,
  password: string,
): Promise<{ tokens: Tokens } | { challenge: PasswordChallenge }> {
  const answer = await ask('InitiateAuth', {
    AuthFlow: 'USER_PASSWORD_AUTH',
    AuthParameters: { USERNAME: username, PASSWORD: password },
  });
  if (answer.ChallengeName === NEW_PASSWORD_REQUIRED) {
    const { Session: session = '', ChallengeParameters: challengeParameters = {} } = answer;
    return { challenge: { session, challengeParameters } };
  }
  return { tokens: tokensOf(answer) };
}

export async function answerPasswordChallenge(
  session: string,
  username: string,
  newPassword: string,
  name: string,
): Promise<Tokens> {
  const answer = await ask('RespondToAuthChallenge', {
    ChallengeName: NEW_PASSWORD_REQUIRED,
    Session: session,
    ChallengeResponses: { USERNAME: username, NEW_PASSWORD: newPassword, 'userAttributes.name': name },
  });
  return tokensOf(answer);
}

/**
 * Exchanges the code from the provider's sign-in page for tokens. `verifier` is the secret that was created with the
 * page's URL. It proves that this app has opened the page.
 */
export async function exchangeCode(code: string, verifier = ''): Promise<Tokens> {
  const form = {
    grant_type: 'authorization_code',
    code,
    client_id: getValueFromGrowthBook('COGNITO_CLIENT_ID') ?? '',
    redirect_uri: getRedirectUrl(),
    ...(verifier && { code_verifier: verifier }),
  };
  const { data } = await axios.post<unknown>(
    `${getValueFromGrowthBook('COGNITO_AUTH_DOMAIN_URL')}oauth2/token`,
    new URLSearchParams(form).toString(),
    { headers: { 'Content-Type': 'application/x-www-form-urlencoded' }, ...waitingLimit },
  );
  const answer = asCodeAnswer(data);
  if (!answer) throw new Error(t('common.errors.somethingWrong'));
  const { access_token, id_token, refresh_token = '' } = answer;
  return { accessToken: access_token, idToken: id_token, refreshToken: refresh_token };
}
