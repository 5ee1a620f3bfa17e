import { WizardPage } from './WizardPage';

/** Creates a pre-booking or a booking, step by step. Stored ones and drafts are edited here, too. */
export const CreatePrebooking = () => <WizardPage kind="NEWER" />;

/** The wizard that some markets use instead. It always has all steps of the market, and can't create bookings. */
export const CreateOlderPrebooking = () => <WizardPage kind="OLDER" />;
