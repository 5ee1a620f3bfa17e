import { createContext, use } from 'react';
import { type PrebookingWizard } from './createPrebookingWizard';

export const CreatePrebookingContext = createContext<PrebookingWizard | undefined>(undefined);

/** The wizard's sections and what its fields do. Neither ever changes: fields watch the values that they show. */
export function useCreatePrebooking() {
  const wizard = use(CreatePrebookingContext);
  if (!wizard) throw new Error('The steps of a pre-booking need their wizard');
  return wizard;
}
