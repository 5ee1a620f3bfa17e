import { Redirect } from 'expo-router';

const TabIndex = () => <Redirect href="/(protectedTab)/(drawer)/(tabs)/dashboard" />;
export default TabIndex;
