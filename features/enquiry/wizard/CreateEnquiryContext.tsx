import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { createVehicleForm } from '@/features/enquiry/vehicle/vehicleForm';

const createWizard = () => ({ ...createVehicleForm() });

type Wizard = ReturnType<typeof createWizard>;

const CreateEnquiryContext = createContext<Wizard | undefined>(undefined);

/** The wizard's sections and what its fields do. Neither ever changes: fields watch the values that they show. */
export function useCreateEnquiry(): Wizard {
  const wizard = use(CreateEnquiryContext);
  if (!wizard) throw new Error('The steps of an enquiry need their wizard');
  return wizard;
}

export function CreateEnquiryProvider({ children }: { children: ReactNode }) {
  const [wizard] = useState(createWizard);
  useEffect(() => void wizard.fetchVehicleInformationDatasFromApi(), [wizard]);
  return <CreateEnquiryContext value={wizard}>{children}</CreateEnquiryContext>;
}
