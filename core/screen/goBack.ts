import { router } from 'expo-router';

/**
 * Goes to the previous page, or to the home screen if there is none: a link or a reloaded page can open any screen
 * first.
 */
export const goBack = () => (router.canGoBack() ? router.back() : router.replace('/dashboard'));
