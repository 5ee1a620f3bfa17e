import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { keepScreenOn } from '@/platform/keepAwake';
import { Button } from '@/widgets/buttons/Button';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { createRouteCapture, type DrivenRoute } from './routeCapture';
import { calculateEntireDistance, formatTime, type Route } from './routeMeasures';

type TestDriveRouteCapturingProps = {
  /** The duration and route measured so far, if the user ended the drive too early and now continues it */
  before?: { duration: string | number; route: Route };
  onEnd: (drive: DrivenRoute) => void;
};

const noDrive = { duration: 0, route: [] };

/** Measures the time and the route of a test drive. The screen stays on, so that its clock can be read. */
export function TestDriveRouteCapturing({ before = noDrive, onEnd }: TestDriveRouteCapturingProps) {
  const [drive] = useState(() => createRouteCapture(before));
  useEffect(() => {
    const allowScreenOff = keepScreenOn('test-drive');
    drive.start();
    return () => {
      drive.stop();
      allowScreenOff();
    };
  }, [drive]);

  const time = usePart(drive.capture, state => formatTime('CAPTURING', state.seconds));
  const distance = usePart(drive.capture, state => calculateEntireDistance(state.route));

  function end() {
    const driven = drive.end();
    if (driven) onEnd(driven);
  }

  // A phone in landscape has no room for everything in one column. A low window that is also narrow, such as one in
  // split screen, has no room for two columns either: there, the dial is as high as the rest allows.
  const { width, height } = useWindowDimensions();
  const isLow = height < 600;
  const isSideBySide = isLow && width >= 540;

  return (
    <ScrollView
      contentContainerStyle={[styles.content, isSideBySide && styles.sideBySide]}
      style={styles.page}
      testID="test-drive-route-capturing"
    >
      {isLow || <Heading />}
      <View style={[styles.dial, isLow && styles.lowDial, isLow && !isSideBySide && styles.flatDial]}>
        <Text adjustsFontSizeToFit fontSize={54} numberOfLines={1} testID="test-drive-clock">
          {time}
        </Text>
        <Text testID="test-drive-distance" variant="h2">
          {distance} km
        </Text>
      </View>
      <View style={[styles.texts, isLow && styles.lowTexts]}>
        {isLow && <Heading />}
        <Text color={lightColors.white} style={styles.text}>
          {t('testDriveDetails.headings.routeCapturingMessage')}
        </Text>
        <Button
          buttonColorVariant="primaryRed"
          buttonRounded="sm"
          onPress={end}
          style={styles.end}
          testID="end-test-drive-button"
        >
          {t('testDriveDetails.actions.endTestDrive')}
        </Button>
      </View>
    </ScrollView>
  );
}

const Heading = () => (
  <Text accessibilityRole="header" color={lightColors.white} style={styles.text} variant="h1" weight="bold">
    {t('testDriveDetails.headings.testDriveStarted')}
  </Text>
);

const styles = StyleSheet.create({
  page: { position: 'absolute', inset: 0, backgroundColor: lightColors.primary },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2 * space.lg,
    padding: space.lg,
  },
  sideBySide: { flexDirection: 'row' },
  text: { textAlign: 'center' },
  texts: { alignItems: 'center', gap: 2 * space.lg },
  lowTexts: { flexShrink: 1, gap: space.lg },
  dial: {
    width: 260,
    height: 260,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.md,
    padding: space.lg,
    borderRadius: 130,
    backgroundColor: lightColors.white,
  },
  lowDial: { width: 220, height: 220 },
  flatDial: { flexGrow: 1, height: 'auto', maxHeight: 220, paddingVertical: space.md },
  end: { minWidth: 240, minHeight: 56 },
});
