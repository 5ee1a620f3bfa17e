export { NotFoundScreen as default } from '@/shell/routeGroups/NotFoundScreen';
