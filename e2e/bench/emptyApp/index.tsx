import { TextInput } from 'react-native';

/** All that the app's own start is compared with. */
export default function EmptyApp() {
  return <TextInput testID="username-input" />;
}
