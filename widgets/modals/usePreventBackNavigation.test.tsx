import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Href, router, Stack, useNavigationContainerRef } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { type ReactElement, useState } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { Provider } from 'react-redux';
import { setCanGoBack } from '@/core/store/backNavigation';
import { store } from '@/core/store/store';
import { Text } from '@/widgets/theme/Text';
import { CustomBackButtonAlert } from './CustomBackButtonAlert';
import { usePreventBackNavigation } from './usePreventBackNavigation';

const texts = { title: 'Discard?', cancelText: 'Stay', confirmText: 'Leave' };

function Layout() {
  return (
    <Provider store={store}>
      <Stack />
      <CustomBackButtonAlert />
    </Provider>
  );
}

function openForm(Form: () => ReactElement) {
  const app = renderRouter({
    _layout: Layout,
    index: () => <Text>List</Text>,
    map: () => <Text>Map</Text>,
    form: Form,
  });
  act(() => router.push('/form' as Href));
  return app;
}

const goBack = () => act(() => router.back());
const press = (label: string) => fireEvent.press(screen.getByText(label));

function Form() {
  usePreventBackNavigation(texts);
  return <Text>Form</Text>;
}

test('after a visit to another screen, leaving an unfinished form asks for confirmation', () => {
  const app = openForm(Form);
  goBack();
  press('Stay');
  expect(app.getPathname()).toBe('/form');
  expect(screen.queryByText('Discard?')).toBeNull();

  act(() => router.push('/map' as Href));
  goBack();
  expect(app.getPathname()).toBe('/form');
  goBack();
  press('Leave');
  expect(app.getPathname()).toBe('/');
  expect(store.getState().backNavigation).toMatchObject({ canGoBack: true, isVisible: false });
});

test('the phone’s back button asks for confirmation before it leaves an unfinished form', () => {
  const onConfirmBack = jest.fn();
  const app = openForm(function DoneForm() {
    usePreventBackNavigation({ ...texts, onConfirmBack });
    return <Text>Form</Text>;
  });
  act(() => void DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screen.getByText('Discard?')).toBeTruthy();
  press('Stay');
  expect(onConfirmBack).not.toHaveBeenCalled();

  act(() => void store.dispatch(setCanGoBack(true)));
  goBack();
  expect(app.getPathname()).toBe('/');
  expect(onConfirmBack).toHaveBeenCalledTimes(1);
});

test('if both a form and its current step ask for confirmation before the user leaves, only the step’s dialog appears', () => {
  const save = jest.fn();
  function Step() {
    usePreventBackNavigation({ ...texts, title: 'Leave the step?', onConfirmClick: save });
    return null;
  }
  let closeStep = () => {};
  const app = openForm(function Wizard() {
    const [isStepOpen, setStepOpen] = useState(true);
    closeStep = () => setStepOpen(false);
    usePreventBackNavigation(texts);
    return <>{isStepOpen && <Step />}</>;
  });
  goBack();
  expect(screen.queryByText('Discard?')).toBeNull();
  press('Leave');
  expect(save).toHaveBeenCalledTimes(1);
  expect(app.getPathname()).toBe('/form');

  act(() => closeStep());
  goBack();
  expect(screen.getByText('Discard?')).toBeTruthy();
});

test('if the browser navigates to the form that is already open, the form doesn’t ask whether to leave it', () => {
  function FormInBrowser() {
    usePreventBackNavigation(texts);
    const root = useNavigationContainerRef();
    const reset = (...pages: string[]) =>
      root.resetRoot({ routes: [{ name: '__root', state: { routes: pages.map(name => ({ name })) } }] });
    return (
      <>
        <Text onPress={() => reset('index', 'form')}>Late</Text>
        <Text onPress={() => reset('index')}>Back</Text>
      </>
    );
  }
  const app = openForm(FormInBrowser);
  press('Late');
  expect(screen.queryByText('Discard?')).toBeNull();
  press('Back');
  expect(screen.getByText('Discard?')).toBeTruthy();
  expect(app.getPathname()).toBe('/form');
});
