import { useRef, useState } from 'react';
import { usePart } from '@/core/screen/screenStore';
import { BulkLeads } from '@/features/leads/bulk/BulkLeads';
import { useBulkList } from '@/features/leads/bulk/useBulkList';
import { t } from '@/i18n/i18n';
import { DropDownV3, type DropDownV3Handle } from '@/widgets/dropdowns/DropDownV3';
import { useLoad } from '@/widgets/resource/useResource';
import { useResponsiveLayout } from '@/widgets/theme/useResponsiveLayout';
import { AssignmentDialogs } from './AssignmentDialogs';
import { createAssignment } from './createAssignment';

/** The second version of the page on which managers assign leads, up to hundreds at once. */
export function AssignReassignLeadsV2RootLayout() {
  const bulk = useBulkList('ASSIGNMENT_V2');
  const [assignment] = useState(() => createAssignment(bulk, true));
  const picker = useRef<DropDownV3Handle>(null);
  const { isLarge } = useResponsiveLayout();
  const members = usePart(assignment, state => state.members);
  const openPicker = () => picker.current?.open();
  useLoad(assignment.lists);

  return (
    <>
      <BulkLeads
        action={{
          label: t('assignReassignLeads.placeholders.assignTo'),
          onPress: () => assignment.hasTicks() && openPicker(),
        }}
        bulk={bulk}
        isActionReady={members !== undefined}
        testID="assign-reassign-leads"
        testIDs={{
          card: 'assign-reassign-enquiry-card',
          latestFirst: 'assign-reassign-sort-latest-first',
          oldestFirst: 'assign-reassign-sort-oldest-first',
        }}
      />
      <DropDownV3
        data={members}
        hideTrigger
        label={t('potentialLeads.headings.assignTo')}
        onChange={member => void assignment.onReassignEnquiries(member)}
        presentation={isLarge ? 'modal' : 'bottomSheet'}
        ref={picker}
        source={assignment.lists}
        testID="assign-to"
        value={null}
      />
      <AssignmentDialogs assignment={assignment} bulk={bulk} onChangeExecutive={openPicker} />
    </>
  );
}
