export { ProtectedStackIndex as default } from '@/shell/routeGroups/ProtectedStackIndex';
