import { fireEvent, screen } from '@testing-library/react-native';
import { Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Provider } from 'react-redux';
import { store } from '@/core/store/store';
import { answer, configure } from '@/services/testing/cannedAnswers';
import { PrebookingDetails } from './PrebookingDetails';

const Layout = () => (
  <Provider store={store}>
    <Stack />
  </Provider>
);

test('the page of a company’s sale shows the company even if only the enquiry contains the customer type', async () => {
  await configure({ PREBOOKING_DETAILS_CUSTOMER_DETAILS_SECTION: true });
  const sale = { _id: 'sale1', lead_id: 'lead1', corporate_name: 'PT Samudra Niaga' };
  const lead = { _id: 'lead1', customer_type_id: '2', customer_type: 'Corporate' };
  answer(({ path }) => ({ body: { data: path.endsWith('By-Id') ? sale : lead } }));
  renderRouter({ _layout: Layout, 'sale/[id]': () => <PrebookingDetails /> }, { initialUrl: '/sale/sale1' });
  fireEvent.press(await screen.findByTestId('prebooking-customer'));
  expect(await screen.findByText('PT Samudra Niaga')).toBeVisible();
  expect(screen.getByText('Corporate')).toBeVisible();
});
