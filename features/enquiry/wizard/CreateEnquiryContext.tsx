import { useLocalSearchParams } from 'expo-router';
import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { type Leave } from '@/widgets/form/useFreshForm';
import { createEnquiryWizard, type EnquiryWizard } from './createEnquiryWizard';
import { openEnquiry } from './openEnquiry';
import { useVisits } from './useVisits';

const CreateEnquiryContext = createContext<EnquiryWizard | undefined>(undefined);

/**
 * Returns the state and the actions of the wizard. The returned object never changes: fields subscribe to the values
 * that they show.
 */
export function useCreateEnquiry() {
  const wizard = use(CreateEnquiryContext);
  if (!wizard) throw new Error('The steps of an enquiry need their wizard');
  return wizard;
}

export function CreateEnquiryProvider({ children }: { children: ReactNode }) {
  const { visit, leave } = useVisits();
  return (
    <Enquiry key={visit} leave={leave}>
      {children}
    </Enquiry>
  );
}

type EnquiryProps = { leave: Leave; children: ReactNode };

function Enquiry({ leave, children }: EnquiryProps) {
  const { id, from } = useLocalSearchParams<{ id?: string; from?: string }>();
  const [wizard] = useState(() => createEnquiryWizard({ id, from }, leave));
  useEffect(() => {
    // Render the page before loading the enquiry's data, so that the user can start typing sooner.
    const opening = setTimeout(() => void openEnquiry(wizard));
    return () => clearTimeout(opening);
  }, [wizard]);
  return <CreateEnquiryContext value={wizard}>{children}</CreateEnquiryContext>;
}
