import { Redirect } from 'expo-router';

/** The menu tab opens the drawer, so it has no page of its own. */
const Menu = () => <Redirect href="/+not-found" />;
export default Menu;
