import { act, screen } from '@testing-library/react-native';
import { type Href, router, Stack, Tabs } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Provider } from 'react-redux';
import { goBack } from '@/core/screen/goBack';
import { store } from '@/core/store/store';
import { CustomBackButtonAlert } from '@/widgets/modals/CustomBackButtonAlert';
import {
  leaveUnasked,
  returnToForm,
  usePreventBackNavigation,
} from '@/widgets/modals/usePreventBackNavigation';
import { useFreshForm } from './useFreshForm';

jest.useFakeTimers();

test.each([
  ['a form that was saved while another page covered it closes when the user returns', Stack, '/'],
  ['a saved form that the drawer or the tabs have kept can be opened again', Tabs, '/form'],
])('%s', (_, Navigator, end) => {
  let save = () => {};
  function Form() {
    const { leave } = useFreshForm();
    save = () => leave(() => leaveUnasked(goBack));
    usePreventBackNavigation({ title: 'Discard changes?' });
    return null;
  }
  const app = renderRouter({
    _layout: () => (
      <Provider store={store}>
        <Navigator />
        <CustomBackButtonAlert />
      </Provider>
    ),
    index: () => null,
    form: Form,
    message: () => null,
  });
  act(() => router.push('/form' as Href));
  act(() => router.push('/message' as Href));
  act(() => save());
  expect([app.getPathname(), returnToForm()]).toEqual(['/message', false]);

  act(() => (Navigator === Stack ? router.back() : router.push('/form' as Href)));
  act(() => jest.runOnlyPendingTimers());
  expect(screen.queryByText('Discard changes?')).toBeNull();
  expect(app.getPathname()).toBe(end);
});
