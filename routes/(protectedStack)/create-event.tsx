import { CreateEvent } from '@/features/events/create/CreateEvent';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('create-event', CreateEvent);
