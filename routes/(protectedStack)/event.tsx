import { Event } from '@/features/events/list/Event';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const EventStack = stackRoute('event', Event);
export default EventStack;
