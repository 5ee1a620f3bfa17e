import { useEffect, useRef, useState } from 'react';
import { usePart } from '@/core/screen/screenStore';
import { BulkLeads } from '@/features/leads/bulk/BulkLeads';
import { useBulkList } from '@/features/leads/bulk/useBulkList';
import { t } from '@/i18n/i18n';
import { DropDownV3, type DropDownV3Handle } from '@/widgets/dropdowns/DropDownV3';
import { useResponsiveLayout } from '@/widgets/theme/useResponsiveLayout';
import { AssignmentDialogs } from './AssignmentDialogs';
import { createAssignment } from './createAssignment';

/** A manager hands out leads, hundreds at once if need be. */
export function AssignReassignLeadsV2RootLayout() {
  const bulk = useBulkList('ASSIGNMENT_V2');
  const [assignment] = useState(() => createAssignment(bulk, true));
  const picker = useRef<DropDownV3Handle>(null);
  const { isLarge } = useResponsiveLayout();
  const members = usePart(assignment, state => state.members);
  const areMembersLoading = usePart(assignment, state => state.areMembersLoading);
  useEffect(() => {
    void assignment.loadMembers();
  }, [assignment]);

  async function openPicker() {
    await assignment.needMembers();
    picker.current?.open();
  }

  return (
    <>
      <BulkLeads
        action={{
          label: t('assignReassignLeads.placeholders.assignTo'),
          onPress: () => assignment.hasTicks() && void openPicker(),
        }}
        bulk={bulk}
        isActionReady={!areMembersLoading}
        testID="assign-reassign-leads"
      />
      <DropDownV3
        data={members}
        hideTrigger
        label={t('potentialLeads.headings.assignTo')}
        onChange={member => void assignment.onReassignEnquiries(member)}
        presentation={isLarge ? 'modal' : 'bottomSheet'}
        ref={picker}
        testID="assign-to"
        value={null}
      />
      <AssignmentDialogs assignment={assignment} bulk={bulk} onChangeExecutive={() => void openPicker()} />
    </>
  );
}
