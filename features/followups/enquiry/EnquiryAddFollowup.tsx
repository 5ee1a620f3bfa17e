import { useState } from 'react';
import { TestDriveFollowup } from '@/features/followups/testDrive/TestDriveFollowup';
import { GeneralFollowup } from './GeneralFollowup';

/**
 * The page that records a follow-up of a lead and plans the next one. A test drive that begins now has its own form.
 */
export function EnquiryAddFollowup() {
  const [followupType, setFollowupType] = useState<'GENERAL_FOLLOWUP' | 'TEST_DRIVE_FOLLOWUP'>(
    'GENERAL_FOLLOWUP',
  );
  return followupType === 'GENERAL_FOLLOWUP' ? (
    <GeneralFollowup setFollowupType={setFollowupType} />
  ) : (
    <TestDriveFollowup />
  );
}
