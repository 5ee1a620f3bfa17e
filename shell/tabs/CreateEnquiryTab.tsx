import { router, useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

/** The tab for a new enquiry has no page of its own: the enquiry form opens over the home screen. */
export function CreateEnquiryTab() {
  useFocusEffect(
    useCallback(() => {
      router.replace('/(protectedTab)/(drawer)/(tabs)/dashboard');
      router.push('/(protectedStack)/create-enquiry');
    }, []),
  );
  return null;
}
