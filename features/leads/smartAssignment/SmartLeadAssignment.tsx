/*
 * Shows an outlet's filter rules and distribution rules and lets the user change them. The page
 * creates one form object and passes it to its sections, which subscribe to the parts they show
 * and call its methods on a press. Filter switches, moves and percentages stay in the form until
 * the header's save button sends them, while choosing a distribution rule is sent at once. A reset
 * goes through a confirmation dialog, whose visibility is also part of the form's state.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { HeaderButton } from '@/widgets/buttons/HeaderButton';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { TopHeaderV2 } from '@/widgets/layout/TopHeaderV2';
import { ConfirmationModal } from '@/widgets/modals/ConfirmationModal';
import { isAnswered } from '@/widgets/resource/resource';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { useLoad } from '@/widgets/resource/useResource';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';
import { AllocationPercentages } from './AllocationPercentages';
import { createSmartAssignment, type SmartAssignment } from './createSmartAssignment';
import { Priority } from './Priority';
import { RuleCard } from './RuleCard';
import { hasRatio } from './rules';

/** The page for the rules by which an outlet's leads are assigned to its people. */
export function SmartLeadAssignment() {
  // React calls the function at the first render only, so the form and the user's unsaved changes
  // survive later renders. Calling it directly in the component would start with an empty form
  // each time.
  const [assignment] = useState(createSmartAssignment);
  const isResetDialogVisible = usePart(assignment, state => state.isResetDialogVisible);
  // This is separate from the check for data in the header: the reset depends on `isAnswered`,
  // whereas saving needs a loaded configuration.
  const canReset = usePart(assignment.loaded, isAnswered);
  useLoad(assignment.loaded, 'afresh at each visit');
  return (
    <View style={[globalStyles.fill, globalStyles.grayBackground]}>
      <SmartLeadHeader assignment={assignment} />
      <ScrollViewWrapper
        contentContainerStyle={styles.page}
        testID="smart-lead-assignment"
        useKeyboardAwareScrollView
      >
        <ResourceView of={assignment.loaded}>
          {() => (
            <>
              <FilterRules assignment={assignment} />
              <DistributionRules assignment={assignment} />
            </>
          )}
        </ResourceView>
        {/* Also offer the reset if the rules can't be loaded, because that is a reason to reset them. */}
        {canReset && (
          <Button
            buttonColorVariant="white-blue-border"
            buttonRounded="sm"
            onPress={assignment.handleReset}
            testID="smart-lead-assignment-reset-button"
          >
            {t('smartLeadAssignment.actions.resetToDefaults')}
          </Button>
        )}
      </ScrollViewWrapper>
      <ConfirmationModal
        cancelText={t('common.actions.cancel')}
        closeOnBackgroundClick
        confirmText={t('common.actions.ok')}
        idPrefix="smart-lead-reset"
        isVisible={isResetDialogVisible}
        message={t('smartLeadAssignment.reset.message')}
        onCancelClick={assignment.closeReset}
        onClose={assignment.closeReset}
        onConfirmClick={() => void assignment.confirmReset()}
        title={t('smartLeadAssignment.reset.title')}
      />
    </View>
  );
}

type PartProps = { assignment: SmartAssignment };

function SmartLeadHeader({ assignment }: PartProps) {
  // Without loaded data, `handleSave` returns before it sends anything, so the button is left out
  // until there is some.
  const isLoaded = usePart(assignment.loaded, ({ data }) => data !== undefined);
  // The hook stands before `&&` so that it runs at every render. In the opposite order it would be
  // skipped while nothing is loaded, and React needs the same hooks in the same order each time.
  const showSave = usePart(assignment, assignment.hasEdits) && isLoaded;
  return (
    <TopHeaderV2
      customTitle={t('smartLeadAssignment.headings.smartLeadAllocation')}
      rightAction={
        showSave && (
          <HeaderButton
            onPress={() => void assignment.handleSave()}
            testID="smart-lead-assignment-save-button"
          >
            {t('common.actions.save')}
          </HeaderButton>
        )
      }
      showBackButton
      showDivider
    />
  );
}

function FilterRules({ assignment }: PartProps) {
  // The order of this array is the order of the cards: `rulesOf` sorts by priority, and `moved`
  // swaps neighbours. The index therefore tells which moves are possible. Of three rules, the one
  // at index 0 gets no `onMoveUp` and the one at index 2 gets no `onMoveDown`.
  const rules = usePart(assignment, state => state.filterRules);
  return (
    <RuleSection
      description={t('smartLeadAssignment.descriptions.filterRules')}
      title={t('smartLeadAssignment.headings.filterRules')}
    >
      {rules.map((rule, index) => (
        <RuleCard
          enabled={rule.enabled}
          key={rule.ruleId}
          onToggle={assignment.toggleFilterRule}
          priority={
            <Priority
              onMoveDown={index < rules.length - 1 ? assignment.handleMoveDown : undefined}
              onMoveUp={index > 0 ? assignment.handleMoveUp : undefined}
              rule={rule}
            />
          }
          rule={rule}
        />
      ))}
    </RuleSection>
  );
}

function DistributionRules({ assignment }: PartProps) {
  const rules = usePart(assignment, state => state.distributionRules);
  // The switches are compared with this single id, so turning on one rule turns off the one
  // before. Pressing the switch of the active rule sends nothing, because
  // `handleActivateDistributionRule` returns early for it.
  const activeId = usePart(assignment, state => state.activeDistributionRuleId);
  // `takeSaved` puts a new object here after a load or save, so a comparison by reference is
  // enough to notice one. The user's edits leave it alone, and so does a reload that keeps those
  // edits; the percentage fields then aren't replaced while somebody is typing.
  const loaded = usePart(assignment, state => state.saved);
  // Count how often the rules were loaded or saved. The count is the key of the fields for the tiers, so that these
  // show the new values.
  const [loads, setLoads] = useState({ loaded, count: 0 });
  // Setting state while rendering makes React render this component again before its children. The
  // condition ends the loop, since the next pass finds both objects equal. If `saved` is replaced
  // while the count is 0, the count becomes 1, and `AllocationPercentages` is mounted afresh under
  // the key 1.
  if (loads.loaded !== loaded) setLoads({ loaded, count: loads.count + 1 });
  return (
    <RuleSection
      description={t('smartLeadAssignment.descriptions.distributionRules')}
      note={t('smartLeadAssignment.descriptions.distributionRulesNote')}
      title={t('smartLeadAssignment.headings.distributionRules')}
    >
      {rules.map(rule => (
        <RuleCard
          enabled={rule.ruleId === activeId}
          key={rule.ruleId}
          onToggle={id => void assignment.handleActivateDistributionRule(id)}
          rule={rule}
        >
          {rule.ruleId === activeId && hasRatio(rule) && (
            <AllocationPercentages
              key={loads.count}
              onPercentageChange={parts => assignment.handleAllocationChange(rule.ruleId, parts)}
              rule={rule}
            />
          )}
        </RuleCard>
      ))}
    </RuleSection>
  );
}

type RuleSectionProps = { title: string; description: string; note?: string; children: ReactNode };

const RuleSection = ({ title, description, note, children }: RuleSectionProps) => (
  <View style={styles.section}>
    <Text variant="h3" weight="bold">
      {title}
    </Text>
    <Text variant="h5">{description}</Text>
    {note && (
      <Text style={styles.note} variant="h5">
        {note}
      </Text>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  page: { gap: space.lg, padding: space.lg },
  section: { gap: space.md },
  note: { padding: space.md, borderRadius: corner.md, backgroundColor: lightColors.lightBlue },
});
