import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { signInApp } from '@/backend/signedInApp';
import { store } from '@/core/store/store';
import { CreatePrebookingContext } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { createPrebookingWizard } from '@/features/prebookings/wizard/createPrebookingWizard';
import { resolveEntry } from '@/features/prebookings/wizard/entry';
import { SelectVinModel } from './SelectVinModel';
import { SNPModel } from './SNPModel';
import { StockFields } from './StockFields';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));

test('a tap on the chosen colour keeps the chosen cars, and offers those that are reserved for the sale', async () => {
  const { records } = await signInApp('manager', { PREBOOKING_STOCK_DETAILS: true });
  const sale = records.prebookings.find(
    ({ vin_number_data: vins }) => Array.isArray(vins) && vins.length > 1,
  );
  if (!sale) throw new Error('The sample lacks reserved cars');
  const route = { id: sale._id, from: 'UPDATE_PREBOOKING_FROM_PREBOOKING', isEdit: 'true' };
  const wizard = createPrebookingWizard(resolveEntry(route, null), () => {});
  await wizard.source.load();
  await wizard.isOpen();
  await wizard.stock.requireData();
  await render(
    <Provider store={store}>
      <CreatePrebookingContext value={wizard}>
        <StockFields />
      </CreatePrebookingContext>
    </Provider>,
  );
  const chosen = () => wizard.vehicleDetails.read().vinValue;
  const tap = (testID: string) => act(() => void fireEvent.press(screen.getByTestId(testID)));
  const vins = chosen();
  expect(vins).toHaveLength(2);
  tap(`stock-row-${sale.color_code}`);
  expect(chosen()).toEqual(vins);
  tap(`select-vin-${vins[0]}`);
  expect(chosen()).toEqual([vins[0]]);
  expect(wizard.vehicleDetails.read().snpNumber).toBe(sale.snp_order_number);
});

test('`SNPModel` and `SelectVinModel` offer the cars in stock without getting any props', async () => {
  await signInApp('manager', { PREBOOKING_STOCK_DETAILS: true });
  const wizard = createPrebookingWizard(
    resolveEntry({ from: 'CREATE_PREBOOKING_FROM_ENQUIRY' }, null),
    () => {},
  );
  const { read, write } = wizard.vehicleDetails;
  const units = ['VIN1', 'VIN2'].map(vin => ({ snp: 'SNP1', vin }));
  write({ snpVinNumberList: units, isSnpModelVisible: true, isVinModelVisible: true });
  await render(
    <Provider store={store}>
      <CreatePrebookingContext value={wizard}>
        <SNPModel />
        <SelectVinModel />
      </CreatePrebookingContext>
    </Provider>,
  );
  await act(() => void fireEvent.press(screen.getByTestId('select-vin-VIN1')));
  await act(() => void write({ isVinModelVisible: true }));
  await act(() => void fireEvent.press(screen.getByTestId('add-vin-VIN2')));
  expect(read().vinValue).toEqual(['VIN1', 'VIN2']);
});
