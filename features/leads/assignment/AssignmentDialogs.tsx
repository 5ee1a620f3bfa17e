import { type ReactNode } from 'react';
import { concatenateName } from '@/core/people/people';
import { usePart } from '@/core/screen/screenStore';
import { type BulkList } from '@/features/leads/bulk/bulkList';
import { t } from '@/i18n/i18n';
import { type LeadListItem } from '@/services/zep/leadRecords';
import { tickedRows } from '@/widgets/list/ticks';
import { usePagedList } from '@/widgets/list/usePagedList';
import { TitledDialog } from '@/widgets/modals/TitledDialog';
import { Text } from '@/widgets/theme/Text';
import { type Assignment, byOwner } from './createAssignment';

type AssignmentDialogsProps = { assignment: Assignment; bulk: BulkList; onChangeExecutive: () => void };

const namesOf = (leads: LeadListItem[]) =>
  leads.map(lead => concatenateName(lead.first_name, lead.middle_name, lead.last_name)).join(', ');

const Bold = ({ children }: { children: ReactNode }) => <Text weight="bold">{children}</Text>;

/**
 * The dialogs that appear when leads are assigned, on the second version of the page. Only their buttons close them.
 */
export function AssignmentDialogs({ assignment, bulk, onChangeExecutive }: AssignmentDialogsProps) {
  const dialog = usePart(assignment, state => state.dialog);
  const executive = usePart(assignment, state => state.executive);
  const executiveName = <Bold>{executive?.value ?? '-'}</Bold>;
  const { close } = assignment;
  switch (dialog) {
    case 'ASSIGNED':
      return (
        <TitledDialog
          onward={{ label: t('common.actions.smallClose'), onPress: close, testID: 'assigned-close' }}
          testID="assigned"
          title={t('assignReassignLeadsV2.modals.success.title')}
        >
          <Text>
            {t('assignReassignLeadsV2.modals.success.bodyPrefix')}
            {executiveName}
          </Text>
        </TitledDialog>
      );
    case 'ALL_LEADS_DUPLICATE':
      return (
        <TitledDialog
          back={{ label: t('common.actions.cancel'), onPress: close, testID: 'unchanged-cancel' }}
          onward={{
            label: t('assignReassignLeads.placeholders.changeExecutive'),
            onPress: () => {
              close();
              onChangeExecutive();
            },
            testID: 'change-executive',
          }}
          testID="assignment-unchanged"
          title={t('assignReassignLeadsV2.modals.unchanged.title')}
        >
          <Text>
            {t('assignReassignLeadsV2.modals.unchanged.bodyPrefix')}
            {executiveName}
            {t('assignReassignLeadsV2.modals.unchanged.bodySuffix')}
          </Text>
        </TitledDialog>
      );
    case 'SOME_LEADS_DUPLICATE':
      return (
        <TitledDialog
          back={{ label: t('common.actions.smallClose'), onPress: close, testID: 'some-assigned-close' }}
          onward={{
            label: t('common.actions.confirm'),
            onPress: () => void assignment.onConfirm(),
            testID: 'some-assigned-confirm',
          }}
          testID="some-assigned"
          title={t('assignReassignLeadsV2.modals.someAlreadyAssigned.title')}
        >
          <AssignedAndOthers assignment={assignment} bulk={bulk} />
        </TitledDialog>
      );
    default:
      return null;
  }
}

function AssignedAndOthers({ assignment, bulk }: Omit<AssignmentDialogsProps, 'onChangeExecutive'>) {
  const executive = usePart(assignment, state => state.executive);
  const { theirs, others } = byOwner(tickedRows(usePagedList(bulk.list)), executive);
  return (
    <>
      <Text>{t('assignReassignLeadsV2.modals.someAlreadyAssigned.line1')}</Text>
      <Bold>{namesOf(theirs)}</Bold>
      <Text>{t('assignReassignLeadsV2.modals.someAlreadyAssigned.line3')}</Text>
      <Bold>{namesOf(others)}</Bold>
      <Text>{t('assignReassignLeadsV2.modals.someAlreadyAssigned.line5')}</Text>
    </>
  );
}
