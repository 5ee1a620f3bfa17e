export { setStringAsync as writeToClipboard } from 'expo-clipboard';
