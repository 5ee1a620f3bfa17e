import { type EndpointKey } from '@/core/http/endpoints';
import { asRecord, asText } from '@/core/values/readers';
import { given, write } from '@/services/shapes/requests';
import { fixedText, inBody, wholeBody } from '@/services/shapes/zepShapes';

// Customers confirm a phone number or an e-mail address with a code, either for a consent or to sign a pre-booking.

type Key = EndpointKey<'ZEP_ENQUIRIES'>;

const sendCode = <Body>(key: Key) =>
  fixedText(
    write('ZEP_ENQUIRIES', key, given<Body>),
    inBody(asRecord({}, { data: asRecord({}, { Phone: asText, Email: asText }) })),
    'Error Sending OTP',
    'response',
  );
const verifyCode = <Body extends { otp: number | null }>(key: Key) =>
  fixedText(write('ZEP_ENQUIRIES', key, given<Body>), wholeBody, 'Error Verifying OTP', 'response');

/** The phone number or e-mail address to which the code is sent. The customer confirms it with the code. */
type ConsentRecipient = { country: 'IDN'; Phone?: string; Email?: string };
type PrebookingRecipient = { lead_id: string; phone?: string; email?: string };

/** The message's template, and the names that are inserted into it. */
type ConsentMessage = {
  template: string;
  customer_name?: string;
  model_name?: string;
  dealer_name?: string;
};

export const sendRestfulUserOtp = sendCode<ConsentRecipient & ConsentMessage>('SEND_CMP_OTP');
export const verifyRestfulCmpUserOtp = verifyCode<ConsentRecipient & { otp: number | null }>(
  'VERIFY_CMP_OTP',
);
export const sendUserOtp = sendCode<PrebookingRecipient>('SEND_OTP');
export const verifyUserOtp = verifyCode<PrebookingRecipient & { otp: number | null }>('VERIFY_OTP');
