import { useNavigation } from 'expo-router';

/**
 * Tells whether the page stays mounted after the user has left it. The drawer and the tabs keep their pages, so the same
 * page may be opened again for another customer. A stack keeps a page only while others cover it.
 */
export const useStaysMounted = () => useNavigation().getState()?.type !== 'stack';
