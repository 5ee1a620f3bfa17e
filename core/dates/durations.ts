/** Returns "2:30" as 150. A part that isn't a number counts as 0. */
export function convertHoursMinutesToTotalMinutes(text: string): number {
  const [hours = '', minutes = ''] = text.split(':');
  return (Number(hours) || 0) * 60 + (Number(minutes) || 0);
}

export const padZero = (count: number) => String(count).padStart(2, '0');

/** Returns 150 as "02:30". */
export function convertTotalMinutesToHoursMinutes(minutes: number): string {
  const whole = Math.max(0, Math.floor(minutes));
  return [Math.floor(whole / 60), whole % 60].map(padZero).join(':');
}

/**
 * Returns "hours:minutes:seconds" as whole minutes, such as "63 mins". A text in another format is returned unchanged.
 */
export function formatTimeToTotalMinutes(text: string | null | undefined): string {
  if (!text) return 'N/A';
  const [hours, minutes, seconds] = text.split(':');
  if (hours === undefined || minutes === undefined || seconds === undefined) return text;
  const total = Math.round(Number(hours) * 60 + Number(minutes) + Number(seconds) / 60);
  return `${total} ${total === 1 ? 'min' : 'mins'}`;
}
