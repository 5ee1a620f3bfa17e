import { CreateEvent } from '@/features/events/create/CreateEvent';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('create-event', CreateEvent);
