import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isUnreadable } from '@/core/values/readers';
import { t } from '@/i18n/i18n';
import { type LeadAllocationOwner } from '@/services/zep/allocation';
import { Button } from '@/widgets/buttons/Button';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { LabelValuePairVertical } from '@/widgets/values/LabelValuePairVertical';
import { type Allocation, shownSkip } from './createLeadAllocation';

type LeadAllocationCardProps = { allocation: Allocation; owner: LeadAllocationOwner; isNext: boolean };

/** The card of one of the people who receive leads in turn. */
export function LeadAllocationCard({ allocation, owner, isNext }: LeadAllocationCardProps) {
  return (
    <AccordianBox
      isLastAssignee={owner.last_assigned === 1}
      isNextAssignee={isNext}
      testID="lead-allocation-card"
      title={owner.owner_name}
    >
      <View style={styles.content}>
        <View style={styles.line}>
          <LabelValuePairVertical
            containerStyle={styles.wide}
            label={t('leadAllocation.placeholders.leadAssignedToday')}
            valueChildren={owner.lead_assigned_today ?? 0}
          />
          <LabelValuePairVertical
            containerStyle={styles.narrow}
            label={t('dashboard.actions.activeEnquiries')}
            valueChildren={owner.open_leads ?? 0}
          />
        </View>
        <SkipCounter allocation={allocation} owner={owner} />
      </View>
    </AccordianBox>
  );
}

function SkipCounter({ allocation, owner }: Omit<LeadAllocationCardProps, 'isNext'>) {
  const skip = usePart(allocation.skips, skips => shownSkip(skips, owner));
  const count = isUnreadable(skip) ? 0 : skip;
  const setSkip = (value?: number) => allocation.setSkip(owner.owner_id, value);
  return (
    <>
      <View style={styles.line}>
        <Text style={styles.wide} variant="h5">
          {t('leadAllocation.placeholders.skipLeads')}
        </Text>
        <View style={[styles.line, styles.counter]}>
          <Step disabled={count <= 0} onPress={() => setSkip(count - 1)} sign="-" />
          <Text color={lightColors.primary} testID="skip-count" weight="bold">
            {isUnreadable(skip) ? t('common.errors.unreadable') : skip}
          </Text>
          <Step onPress={() => setSkip(count + 1)} sign="+" />
        </View>
      </View>
      <View style={[styles.line, styles.buttons]}>
        <Button
          buttonColorVariant="white"
          buttonRounded="sm"
          labelProps={{ variant: 'h5' }}
          onPress={() => setSkip(undefined)}
          testID="skip-reset"
        >
          {t('common.actions.reset')}
        </Button>
        <Button
          buttonColorVariant="primaryRed"
          buttonRounded="sm"
          labelProps={{ variant: 'h5' }}
          onPress={() => void allocation.save(owner)}
          testID="skip-save"
        >
          {t('common.actions.save')}
        </Button>
      </View>
    </>
  );
}

type StepProps = { sign: '-' | '+'; disabled?: boolean; onPress: () => void };

const Step = ({ sign, disabled = false, onPress }: StepProps) => (
  <Pressable
    accessibilityLabel={`${t('leadAllocation.placeholders.skipLeads')} ${sign}`}
    accessibilityRole="button"
    aria-disabled={disabled}
    disabled={disabled}
    hitSlop={7}
    onPress={onPress}
    style={[styles.step, disabled && styles.disabled]}
    testID={sign === '+' ? 'skip-more' : 'skip-less'}
  >
    <Text color={lightColors.primary} weight="bold">
      {sign}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  content: { gap: space.md, paddingVertical: space.md },
  line: { flexDirection: 'row', alignItems: 'center' },
  wide: { width: '60%' },
  narrow: { width: '40%' },
  counter: { gap: 16 },
  buttons: { justifyContent: 'flex-end', gap: space.md },
  step: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: lightColors.grey10,
  },
  disabled: { opacity: 0.4 },
});
