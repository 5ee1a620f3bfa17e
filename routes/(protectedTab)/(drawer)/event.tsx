import { Event } from '@/features/events/list/Event';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('event', Event);
