import { RestrictedScreen } from '@/widgets/modals/RestrictedScreen';

export default RestrictedScreen;
