import { BottomSheetModal } from '@gorhom/bottom-sheet';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Button } from '@/widgets/buttons/Button';
import { BottomSheet } from './BottomSheet';

jest.useFakeTimers();

test('a second tap doesn’t answer the sheet that has just come, however soon it is opened again', () => {
  const answer = jest.fn();
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <BottomSheet bottomSheetModalRef={createRef()}>
        <Button onPress={answer} testID="yes">
          Yes
        </Button>
      </BottomSheet>
    </SafeAreaInsetsContext>,
  );
  const { onAnimate, onChange } = screen.UNSAFE_getByType(BottomSheetModal).props;
  for (const times of [1, 2]) {
    act(() => {
      onAnimate?.(-1, 1, 0, 400);
    });
    act(() => jest.advanceTimersByTime(300));
    fireEvent.press(screen.getByTestId('yes'));
    expect(answer).toHaveBeenCalledTimes(times - 1);
    act(() => jest.advanceTimersByTime(300));
    fireEvent.press(screen.getByTestId('yes'));
    expect(answer).toHaveBeenCalledTimes(times);
    act(() => {
      onChange?.(-1, 0, 0);
    });
    act(() => jest.advanceTimersByTime(100));
  }
});
