import { WizardPage } from './WizardPage';

/** Makes a pre-booking or a booking, step by step. Stored ones and drafts are changed here, too. */
export const CreatePrebooking = () => <WizardPage kind="NEWER" />;

/** As some markets know it: always all of their steps, and no bookings. */
export const CreateOlderPrebooking = () => <WizardPage kind="OLDER" />;
