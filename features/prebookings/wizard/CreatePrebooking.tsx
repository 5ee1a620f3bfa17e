import { WizardPage } from './WizardPage';

/** The wizard that creates a pre-booking or a booking, step by step. It also edits stored ones and drafts. */
export const CreatePrebooking = () => <WizardPage kind="NEWER" />;

/**
 * The older wizard, which some markets use instead of `CreatePrebooking`. It always has all steps of the market, and
 * can't create bookings.
 */
export const CreateOlderPrebooking = () => <WizardPage kind="OLDER" />;
