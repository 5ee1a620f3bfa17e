import { useLocalSearchParams } from 'expo-router';
import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { useWayOut } from '@/widgets/form/useWayOut';
import { createWizard } from './createWizard';

const CreateEnquiryContext = createContext<ReturnType<typeof createWizard> | undefined>(undefined);

/** The wizard's sections and what its fields do. Neither ever changes: fields watch the values that they show. */
export function useCreateEnquiry() {
  const wizard = use(CreateEnquiryContext);
  if (!wizard) throw new Error('The steps of an enquiry need their wizard');
  return wizard;
}

export function CreateEnquiryProvider({ children }: { children: ReactNode }) {
  const { id, from } = useLocalSearchParams<{ id?: string; from?: string }>();
  const leave = useWayOut();
  const [wizard] = useState(() => createWizard({ id, from }, leave));
  useEffect(() => {
    void wizard.fetchPersonalInformationDatasFromApi();
    void wizard.fetchVehicleInformationDatasFromApi();
    void wizard.fetchFollowupInformationDatasFromApi();
  }, [wizard]);
  return <CreateEnquiryContext value={wizard}>{children}</CreateEnquiryContext>;
}
