/*
 * Lists the test drives of one history entry in a dialog that closes by its icon or a press on the
 * background. The entry is first turned into a list of drives, and each drive is then drawn by the
 * same component, with its values in a grid and its images below. Remote settings decide whether
 * distance, duration and signature appear.
 */
import { Image, StyleSheet, View } from 'react-native';
import { appendCloudFrontUrl } from '@/core/device/storedFiles';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { type FollowupHistoryRow } from '@/services/zep/followupPairing';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { DialogWindow } from '@/widgets/modals/DialogWindow';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { corner, space } from '@/widgets/theme/tokens';
import { LabelValueGrid } from '@/widgets/values/LabelValueGrid';
import { type DriveShown, drivesShown } from './drivesShown';

type TestDriveDetailsModalProps = { entry: FollowupHistoryRow; onClose: () => void };

/** Shows the vehicles that were driven at a follow-up. Several vehicles are numbered. */
export function TestDriveDetailsModal({ entry, onClose }: TestDriveDetailsModalProps) {
  const title = t('testDriveDetails.headings.testDriveDetails');
  // This has at least one element: an entry without a list of models counts as a single drive
  // itself. A single drive gets no number, while two drives are headed with the title followed by
  // 1 and 2.
  const drives = drivesShown(entry);
  return (
    <DialogWindow
      closeOnBackgroundClick
      containerStyle={styles.panel}
      onClose={onClose}
      testID="test-drive-details"
    >
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title} weight="bold">
          {title}
        </Text>
        <ExpoIcons
          accessibilityLabel={t('common.actions.close')}
          iconName="close"
          iconSize={24}
          iconType="MaterialIcons"
          onPress={onClose}
          testID="test-drive-details-close"
        />
      </View>
      <ScrollViewWrapper contentContainerStyle={styles.drives} style={styles.scrolling}>
        {drives.map((drive, place) => (
          <View key={place} style={styles.drive} testID="driven-vehicle">
            {drives.length > 1 && <Text weight="bold">{`${title} ${place + 1}`}</Text>}
            <Drive drive={drive} />
          </View>
        ))}
      </ScrollViewWrapper>
    </DialogWindow>
  );
}

/**
 * Draws one drive without knowing about the others. The signature is copied to every drive of the
 * entry, so with several vehicles the same image appears under each.
 */
function Drive({ drive }: { drive: DriveShown }) {
  // The defaults replace only undefined. A drive without a recorded distance reads "0 Kms", and
  // one without a duration "0 Mins".
  const { test_drive_distance: distance = 0, test_drive_duration: duration = 0 } = drive;
  // False while the setting is off, which hides the heading and the image together.
  const signature =
    isOn('TEST_DRIVE_DIGITAL_SIGNATURE') && appendCloudFrontUrl(drive.digital_signature, 'DIGITAL_SIGNATURE');
  // Unlike the signature, the route depends on no setting here, only on whether there is an
  // address for its image.
  const route = appendCloudFrontUrl(drive.test_drive_root_image, 'TEST_DRIVE_ROUTE');
  return (
    <>
      <LabelValueGrid
        values={[
          { label: t('testDriveDetails.headings.model'), value: drive.model },
          { label: t('testDriveDetails.headings.variant'), value: drive.variant },
          ...(isOn('TEST_DRIVE_DISTANCE')
            ? [{ label: t('testDriveDetails.headings.distance'), value: `${distance} Kms` }]
            : []),
          ...(isOn('TEST_DRIVE_DURATION')
            ? [{ label: t('testDriveDetails.headings.duration'), value: `${duration} Mins` }]
            : []),
        ]}
      />
      {signature && (
        <>
          <Text weight="bold">{t('testDriveDetails.headings.digitalSignaturre')}</Text>
          <Image
            resizeMode="contain"
            source={{ uri: signature }}
            style={styles.signature}
            testID="driver-signature"
          />
        </>
      )}
      {route && (
        <>
          <Text weight="bold">{t('testDriveDetails.headings.testDriveRoute')}</Text>
          <Image resizeMode="stretch" source={{ uri: route }} style={styles.route} testID="driven-route" />
        </>
      )}
    </>
  );
}

/**
 * The panel is as tall as its content up to 80% of the space. Beyond that, flexShrink lets the
 * list of drives shrink and scroll, while the header with the close icon stays visible. With
 * flexGrow at 0, a short list doesn't stretch the panel.
 */
const styles = StyleSheet.create({
  panel: { width: '90%', maxWidth: 600, maxHeight: '80%', padding: space.lg },
  header: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, textAlign: 'center' },
  scrolling: { flexGrow: 0, flexShrink: 1 },
  drives: { gap: space.lg, paddingTop: space.lg },
  drive: { gap: space.md },
  signature: { width: 100, height: 100 },
  route: { width: '100%', height: 150, borderRadius: corner.md },
});
