import { WizardPage } from '@/features/prebookings/wizard/WizardPage';

/** The wizard as some markets know it: always all of their steps, and no bookings. */
export const CreatePrebooking = () => <WizardPage kind="OLDER" />;
