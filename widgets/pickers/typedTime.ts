import { padZero } from '@/core/dates/durations';
import { type PickedTime } from '@/core/store/dateTimePicker';

/** What stands in the boxes, letter by letter, and which half of the day the 12-hour clock is set to. */
export type TypedTime = { hours: string; minutes: string; isAfternoon: boolean };

/** An hour's name on the 12-hour clock */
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

/** On the 12-hour clock, hours that its dial lacks say by themselves which half of the day they are in. */
function readHour({ hours, isAfternoon }: TypedTime, is24HourClock: boolean): number | undefined {
  const hour = numberUpTo(23, hours);
  if (hour === undefined || is24HourClock || hour !== onDial(hour)) return hour;
  return (hour % 12) + (isAfternoon ? 12 : 0);
}

/** Nothing while what stands in the boxes is no time. */
export function readTime(typed: TypedTime, is24HourClock: boolean): PickedTime | undefined {
  const hours = readHour(typed, is24HourClock);
  const minutes = numberUpTo(59, typed.minutes);
  return hours === undefined || minutes === undefined ? undefined : { hours, minutes };
}

export const isInAfternoon = (typed: TypedTime) =>
  (readHour(typed, false) ?? (typed.isAfternoon ? 12 : 0)) >= 12;

/** The same hour in that half of the day */
export function movedTo(isAfternoon: boolean, typed: TypedTime): TypedTime {
  const hour = numberUpTo(23, typed.hours);
  const isNamed = hour === undefined || hour === onDial(hour);
  return { ...typed, isAfternoon, hours: isNamed ? typed.hours : padZero(onDial(hour)) };
}
