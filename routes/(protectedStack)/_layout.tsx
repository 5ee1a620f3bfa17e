export { ProtectedStack as default } from '@/shell/routeGroups/ProtectedStack';
