import { CreateEvent } from '@/features/events/create/CreateEvent';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const CreateEventDrawer = drawerRoute('create-event', CreateEvent);
export default CreateEventDrawer;
