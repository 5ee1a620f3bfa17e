import { Event } from '@/features/events/list/Event';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const EventDrawer = drawerRoute('event', Event);
export default EventDrawer;
