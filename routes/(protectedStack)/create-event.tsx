import { CreateEvent } from '@/features/events/create/CreateEvent';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const CreateEventStack = stackRoute('create-event', CreateEvent);
export default CreateEventStack;
