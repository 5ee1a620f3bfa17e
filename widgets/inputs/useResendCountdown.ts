import { useEffect, useState } from 'react';
import { padZero } from '@/core/dates/durations';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';

/** The seconds until another code may be asked for. One tick after 0 the resend is offered. */
export function useResendCountdown() {
  const [remaining, setRemaining] = useState(countdownLength);
  const isResendOffered = remaining < 0;

  useEffect(() => {
    if (isResendOffered) return undefined;
    const start = Date.now();
    // Android stops an app's timers while another one is in front, such as the one that shows the code.
    const timer = setInterval(
      () => setRemaining(countdownLength() - Math.round((Date.now() - start) / 1000)),
      1000,
    );
    return () => clearInterval(timer);
  }, [isResendOffered]);

  return { remaining, isResendOffered, restart: () => setRemaining(countdownLength()) };
}

function countdownLength(): number {
  return 60 * getValueFromGrowthBook('ENQUIRY_OTP_TIMER');
}

export function minutesAndSeconds(seconds: number): string {
  return [Math.floor(seconds / 60), seconds % 60].map(padZero).join(':');
}
