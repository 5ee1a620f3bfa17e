import { DeviceEventEmitter } from 'react-native';
import { onBackKey } from './backKey';

test("a listener for Android's back button is called without arguments", () => {
  const dismiss = jest.fn((sheet?: string) => !sheet);
  const stop = onBackKey(dismiss);
  DeviceEventEmitter.emit('hardwareBackPress', { timeStamp: 1 });
  stop();
  expect(dismiss.mock.calls).toEqual([[]]);
});
