import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { TitledDialog } from '@/widgets/modals/TitledDialog';
import { Text } from '@/widgets/theme/Text';
import { type Assignment } from './createAssignment';

/** The dialogs about leads that already belong to the chosen person, on the first version of the page. */
export function SameOwnerDialogs({ assignment }: { assignment: Assignment }) {
  const dialog = usePart(assignment, state => state.dialog);
  const executiveName = usePart(assignment, state => state.executive)?.value;
  const back = { label: t('common.actions.cancel'), onPress: assignment.close, testID: 'same-owner-cancel' };
  if (dialog === 'ALL_LEADS_DUPLICATE') {
    return (
      <TitledDialog
        back={back}
        onward={{
          label: t('assignReassignLeads.placeholders.changeExecutive'),
          onPress: () => assignment.open('REASSIGN'),
          testID: 'change-executive',
        }}
        testID="assignment-unchanged"
        title={t('assignReassignLeads.headings.alreadyAssigned', { executiveName })}
      >
        <Text>{t('assignReassignLeads.placeholders.allAreAlreadyAssigned', { executiveName })}</Text>
      </TitledDialog>
    );
  }
  if (dialog === 'SOME_LEADS_DUPLICATE') {
    const heading = t('assignReassignLeads.headings.someLeadsAlreadyAssigned', { executiveName });
    return (
      <TitledDialog
        back={back}
        onward={{
          label: t('common.actions.confirm'),
          onPress: () => void assignment.onConfirm(),
          testID: 'some-assigned-confirm',
        }}
        testID="some-assigned"
        title={heading}
      >
        <Text>{heading}</Text>
        <Text>{t('assignReassignLeads.placeholders.continueSkipAndAssignRemaining', { executiveName })}</Text>
      </TitledDialog>
    );
  }
  return null;
}
