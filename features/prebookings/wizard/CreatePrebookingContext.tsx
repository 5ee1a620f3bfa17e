import { createContext, use } from 'react';
import { type PrebookingWizard } from './createPrebookingWizard';

export const CreatePrebookingContext = createContext<PrebookingWizard | undefined>(undefined);

/**
 * Returns the state and the actions of the wizard. The returned object never changes: fields subscribe to the values
 * that they show.
 */
export function useCreatePrebooking() {
  const wizard = use(CreatePrebookingContext);
  if (!wizard) throw new Error('The steps of a pre-booking need their wizard');
  return wizard;
}
