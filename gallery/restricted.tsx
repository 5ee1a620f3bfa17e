import { RestrictedScreen } from '@/widgets/restricted/RestrictedScreen';

export default RestrictedScreen;
