export { SplashScreen as default } from '@/shell/start/SplashScreen';
