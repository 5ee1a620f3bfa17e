import { act, render, screen } from '@testing-library/react-native';
import { emitTestStateChangeEvent, latestContext, type UpdatesNativeStateChangeEvent } from 'expo-updates';
import { growthBookClient } from '@/core/settings/flagClient';
import { OTAUpdate } from './OTAUpdate';

let sequenceNumber = 0;

/** Reports a downloaded update as the library does after it has looked for one at the start. */
function download(metadata: object) {
  sequenceNumber += 1;
  const context = { ...latestContext, sequenceNumber, downloadedManifest: { metadata } };
  act(() => emitTestStateChangeEvent({ context } as UpdatesNativeStateChangeEvent));
}

test.each([
  { metadata: { mandatory: 'true' }, isSwitchOn: true, banners: 1 },
  { metadata: {}, isSwitchOn: true, banners: 0 },
  { metadata: { mandatory: 'true' }, isSwitchOn: false, banners: 0 },
])(
  'the app offers a restart only for a mandatory update, and only if the remote switch is on (%j)',
  async ({ metadata, isSwitchOn, banners }) => {
    await growthBookClient.setPayload({
      features: { OTA_UPDATE_NOTIFICATION: { defaultValue: isSwitchOn } },
    });
    const shown = () => screen.queryAllByTestId('restart-now-button');
    const { unmount } = render(<OTAUpdate />);
    download(metadata);
    expect(shown()).toHaveLength(banners);

    // The download may also end before the banner is rendered for the first time.
    unmount();
    render(<OTAUpdate />);
    expect(shown()).toHaveLength(banners);
  },
);
