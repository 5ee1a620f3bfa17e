import { WizardPage } from './WizardPage';

/** Makes a pre-booking or a booking, step by step. Stored ones and drafts are changed here, too. */
export const CreatePrebooking = () => <WizardPage kind="NEWER" />;
