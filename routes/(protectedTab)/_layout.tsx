export { ProtectedTab as default } from '@/shell/routeGroups/ProtectedTab';
