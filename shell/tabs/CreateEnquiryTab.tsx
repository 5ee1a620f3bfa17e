import { router, useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

/** Opens the enquiry form above the home screen, because the tab for a new enquiry has no page of its own. */
export function CreateEnquiryTab() {
  useFocusEffect(
    useCallback(() => {
      router.replace('/(protectedTab)/(drawer)/(tabs)/dashboard');
      router.push('/(protectedStack)/create-enquiry');
    }, []),
  );
  return null;
}
