import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { dayOf } from '@/core/dates/dates';
import { onAppVisibility } from '@/platform/appVisibility';

/**
 * Returns the day on which the user last came to the page or back to the app, as "YYYY-MM-DD". It doesn't change at
 * midnight while the user is looking at the page.
 */
export function useDayOfVisit(): string {
  const isFocused = useIsFocused();
  const [wasFocused, setWasFocused] = useState(isFocused);
  const [day, setDay] = useState(() => dayOf());
  // Change the day while rendering. In an effect, it would change only after the page has loaded its data for the
  // former day.
  if (isFocused !== wasFocused) {
    setWasFocused(isFocused);
    if (isFocused) setDay(dayOf());
  }
  useEffect(() => onAppVisibility(isVisible => isVisible && setDay(dayOf())), []);
  return day;
}
