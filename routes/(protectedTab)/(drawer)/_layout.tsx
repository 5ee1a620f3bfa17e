export { DrawerStack as default } from '@/shell/drawer/DrawerStack';
