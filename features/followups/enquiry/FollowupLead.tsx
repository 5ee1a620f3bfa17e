import { getFormatedDate } from '@/core/dates/dates';
import { usePart, type ReadonlyStore } from '@/core/screen/screenStore';
import { FollowupHead } from '@/features/followups/FollowupHead';
import { type AddFollowupData } from './followupState';

/** Shows the lead that the follow-up is about. */
export function FollowupLead({ section }: { section: ReadonlyStore<AddFollowupData> }) {
  const lead = usePart(section, state => state.enquiryDetails);
  if (!lead) return null;
  return (
    <FollowupHead
      createdOn={getFormatedDate(lead.submitted_on)}
      customer={lead}
      number={lead.enquiry_id}
      source={lead.lead_source}
      testID="add-followup-lead"
    />
  );
}
