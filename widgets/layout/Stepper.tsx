import { memo, type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { useIsSideBySide } from '@/widgets/theme/useResponsiveLayout';

type Step = {
  header: string;
  isActive: boolean;
  isCompleted: boolean;
  /** Test id of the wizard's title while this step is shown. */
  testID?: string;
};

type StepperProps = {
  steps: Step[];
  /** Index of the step that is shown. */
  currentStep: number;
  /** Shown instead of the title of the current step. */
  title?: ReactNode;
};

/**
 * Shows the title of a wizard's current step, and a marker for each step. The markers only show the progress and ignore
 * taps.
 */
export const Stepper = memo(function Stepper({ steps, currentStep, title }: StepperProps) {
  const strip = useRef<ScrollView>(null);
  const { width } = useWindowDimensions();
  const isOneRow = useIsSideBySide(BESIDE_MARKERS + steps.length * (CIRCLE + 8));
  // Move the markers closer together if that makes room for all of them.
  const slotWidth = Math.min(
    72,
    isOneRow
      ? (width - BESIDE_MARKERS) / steps.length
      : Math.max(CIRCLE + 20, (width - 2 * space.lg) / steps.length),
  );
  const showCurrent = () =>
    strip.current?.scrollTo({ x: Math.max(0, currentStep * slotWidth - width / 2), animated: true });
  useEffect(showCurrent, [currentStep, slotWidth, width]);

  const { header, testID } = steps[currentStep] ?? {};
  return (
    <View style={[styles.stepper, isOneRow && styles.oneRow]}>
      <View style={isOneRow && styles.besideMarkers}>
        {title ?? (
          <Text
            accessibilityLiveRegion="polite"
            accessibilityRole="header"
            color={lightColors.typographyLightGrey}
            testID={testID}
            weight="bold"
          >
            {header}
          </Text>
        )}
      </View>
      <View
        accessibilityRole="progressbar"
        accessibilityValue={{ min: 1, max: steps.length, now: currentStep + 1 }}
        accessible
        style={isOneRow && styles.besideTitle}
        testID="stepper-container"
      >
        <ScrollView
          bounces={false}
          contentContainerStyle={styles.markers}
          horizontal
          onContentSizeChange={showCurrent}
          ref={strip}
          showsHorizontalScrollIndicator={false}
          testID="stepper-list"
        >
          {steps.map((step, place) => (
            <Marker
              {...step}
              isLast={place === steps.length - 1}
              key={place}
              number={place + 1}
              width={slotWidth}
            />
          ))}
        </ScrollView>
      </View>
    </View>
  );
});

type MarkerProps = Pick<Step, 'isActive' | 'isCompleted'> & {
  number: number;
  isLast: boolean;
  /**
   * The marker's width. It is the same for all markers, so that the strip can scroll to a marker without measuring it.
   */
  width: number;
};

function Marker({ number, isActive, isCompleted, isLast, width }: MarkerProps) {
  const color = isActive ? lightColors.primaryRed : lightColors.grey3;
  return (
    <View style={[styles.slot, { width }]} testID="stepper-item">
      {!isLast && (
        <View
          style={[styles.line, { left: (width + CIRCLE) / 2, width: width - CIRCLE }]}
          testID="stepper-item-separator"
        />
      )}
      <View style={[styles.circle, { borderColor: color }]}>
        {isActive && <View style={[styles.disc, styles.tint]} testID="stepper-item-active" />}
        {isActive || !isCompleted ? (
          <Text color={color} testID="stepper-item-text" variant="h5">
            {number}
          </Text>
        ) : (
          <Animated.View
            entering={ZoomIn.springify()}
            style={[styles.disc, styles.done]}
            testID="stepper-item-completed"
          >
            <SvgIcon color={lightColors.white} height={18} icon="Check" width={18} />
          </Animated.View>
        )}
      </View>
    </View>
  );
}

const CIRCLE = 32;

/** What the markers leave free if they share a row with the title: 180 points for the title, and the space around. */
const BESIDE_MARKERS = 180 + space.md + 2 * space.lg;

const styles = StyleSheet.create({
  stepper: { gap: space.md, paddingHorizontal: space.lg, paddingVertical: space.md },
  // In a low window, the title and the markers share one row, which leaves more height to the form.
  oneRow: { flexDirection: 'row', alignItems: 'center', paddingVertical: 0 },
  besideMarkers: { flex: 1 },
  besideTitle: { flexShrink: 1 },
  markers: { flexGrow: 1, justifyContent: 'center' },
  slot: { height: 45, alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', height: 1, backgroundColor: lightColors.grey3 },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CIRCLE / 2,
    borderWidth: 1,
  },
  disc: {
    position: 'absolute',
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CIRCLE / 2,
    backgroundColor: lightColors.primaryRed,
  },
  tint: { opacity: 0.1 },
  done: { opacity: 1 },
});
