import { DeviceEventEmitter } from 'react-native';
import { onBackKey } from './backKey';

test('a listener gets no arguments from the back key', () => {
  const dismiss = jest.fn((sheet?: string) => !sheet);
  const stop = onBackKey(dismiss);
  DeviceEventEmitter.emit('hardwareBackPress', { timeStamp: 1 });
  stop();
  expect(dismiss.mock.calls).toEqual([[]]);
});
