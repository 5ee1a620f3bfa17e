import { useEffect, useState } from 'react';
import { padZero } from '@/core/dates/durations';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';

/**
 * Counts the seconds until the user can request another one-time code. The button for it appears at -1 instead of 0, so
 * that "00:00" is visible for a second.
 */
export function useResendCountdown() {
  const [remaining, setRemaining] = useState(countdownLength);
  const isResendOffered = remaining < 0;

  useEffect(() => {
    if (isResendOffered) return undefined;
    const start = Date.now();
    // Calculate the remaining time from the start time, because Android stops an app's timers while another app is in
    // front, such as the app that shows the code.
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
