import { Event } from '@/features/events/list/Event';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('event', Event);
