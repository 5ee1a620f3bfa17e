import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { goBack } from '@/core/screen/goBack';
import { type FollowupRoute } from '@/features/followups/followupRoute';
import { useWayOut } from '@/widgets/form/useWayOut';
import { leaveUnasked } from '@/widgets/modals/usePreventBackNavigation';
import { TestDrive } from './form/TestDrive';
import { createTestDriveSubmission } from './testDriveSubmission';

/** The follow-up of a lead whose customer takes a test drive now. */
export function TestDriveFollowup() {
  const route = useLocalSearchParams<FollowupRoute>();
  const wayOut = useWayOut();
  const [{ leave, submit }] = useState(() => {
    const leave = () => wayOut(() => leaveUnasked(goBack));
    return { leave, submit: createTestDriveSubmission(route, leave) };
  });
  return (
    <TestDrive
      id={route.id}
      onCancel={leave}
      onSubmit={result => void submit(result)}
      testDriveType="FOLLOWUP"
    />
  );
}
