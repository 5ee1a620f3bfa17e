import { router } from 'expo-router';

/** To the page before, or home: a link or a reloaded page can open a screen with nothing before it. */
export const goBack = () => (router.canGoBack() ? router.back() : router.replace('/dashboard'));
