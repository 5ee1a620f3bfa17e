import { padZero } from '@/core/dates/durations';
import { type PickedTime } from '@/core/store/dateTimePicker';

/** The exact text in the boxes for hours and minutes, and whether the 12-hour clock is set to PM. */
export type TypedTime = { hours: string; minutes: string; isAfternoon: boolean };

/** Returns the hour as a 12-hour clock shows it */
const onDial = (hour: number) => hour % 12 || 12;

export const written = ({ hours, minutes }: PickedTime, is24HourClock: boolean): TypedTime => ({
  hours: padZero(is24HourClock ? hours : onDial(hours)),
  minutes: padZero(minutes),
  isAfternoon: hours >= 12,
});

function numberUpTo(highest: number, text: string): number | undefined {
  const number = /^\d+$/.test(text) ? Number(text) : Infinity;
  return number <= highest ? number : undefined;
}

/**
 * Returns the typed hour as a number from 0 to 23. If the user types an hour such as 14 on a 12-hour clock, the hour
 * itself tells whether AM or PM is meant.
 */
function readHour({ hours, isAfternoon }: TypedTime, is24HourClock: boolean): number | undefined {
  const hour = numberUpTo(23, hours);
  if (hour === undefined || is24HourClock || hour !== onDial(hour)) return hour;
  return (hour % 12) + (isAfternoon ? 12 : 0);
}

/** Returns the typed time, or undefined if the text in the boxes isn't a valid one. */
export function readTime(typed: TypedTime, is24HourClock: boolean): PickedTime | undefined {
  const hours = readHour(typed, is24HourClock);
  const minutes = numberUpTo(59, typed.minutes);
  return hours === undefined || minutes === undefined ? undefined : { hours, minutes };
}

export const isInAfternoon = (typed: TypedTime) =>
  (readHour(typed, false) ?? (typed.isAfternoon ? 12 : 0)) >= 12;

/** Sets a typed time to AM or PM */
export function movedTo(isAfternoon: boolean, typed: TypedTime): TypedTime {
  const hour = numberUpTo(23, typed.hours);
  const isNamed = hour === undefined || hour === onDial(hour);
  return { ...typed, isAfternoon, hours: isNamed ? typed.hours : padZero(onDial(hour)) };
}
