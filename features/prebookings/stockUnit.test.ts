import { chosen } from '@/backend/chosen';
import { type FlagValues } from '@/backend/records/flags';
import { signInApp } from '@/backend/signedInApp';
import { until } from '@/backend/until';
import { type VehicleStockDetails } from '@/core/store/app';
import { createPrebookingForm } from './onePage/prebookingForm';
import { readSource } from './source';
import { createPrebookingWizard } from './wizard/createPrebookingWizard';
import { resolveEntry } from './wizard/entry';
import { type WizardKind } from './wizard/manners';

jest.mock('expo-router', () => ({ router: { canGoBack: () => true, back: jest.fn(), push: jest.fn() } }));
jest.mock('@/platform/documentPicker', () => ({}));

const unit: VehicleStockDetails = {
  ...{
    type: 'PREBOOKING',
    modelCode: 'ARN',
    modelName: 'Aruna',
    variantCode: 'ARN12M',
    variantName: '1.2 MT',
  },
  ...{ colorCode: 'PTM', colorName: 'Pearl White', snp: 'SNP1', vin: 'VIN1', vehicleStock: [] },
};
const ownColor = chosen('PTM', 'Pearl White');
const otherColor = chosen('HTM', 'Midnight Black');

async function openWizard(kind: WizardKind) {
  const entry = resolveEntry({ id: 'lead9', from: 'CREATE_PREBOOKING_FROM_STOCK' }, unit, kind);
  const wizard = createPrebookingWizard(entry, () => {});
  wizard.loadLists();
  await wizard.source.load();
  await wizard.isOpen();
  return {
    chooseColor: (color: typeof ownColor) => wizard.onVehicleDetailsChange('COLOR_VALUE', color),
    submit: wizard.onCreatePrebookingClick,
  };
}

async function openOnePage() {
  const source = await readSource('LEAD', 'lead9');
  if (source.error || !source.data) throw new Error('The sample has changed');
  const form = createPrebookingForm(source.data, () => {}, unit);
  form.onPrebookingDataChange('TENTATIVE_DELIVERY_DATE', '2099-01-31');
  return {
    chooseColor: (color: typeof ownColor) => form.onVehicleInformationChange('COLOR_VALUE', color),
    submit: form.onSubmit,
  };
}

const hidden = { PREBOOKING_STOCK_DETAILS: false };

test.each<[string, () => ReturnType<typeof openOnePage>, FlagValues]>([
  ['newer wizard', () => openWizard('NEWER'), hidden],
  ['older wizard', () => openWizard('OLDER'), {}],
  ['form on one page', openOnePage, { PREBOOKING_AGREEMENT_DOCUMENT_MANDATORY: false }],
])(
  'the %s sells the car from the stock for which it was opened, but in no other colour',
  async (_, open, flags) => {
    async function sell(...colors: (typeof ownColor)[]) {
      const { records } = await signInApp('general', { PREBOOKING_OTP_VERIFICATION: false, ...flags });
      const { chooseColor, submit } = await open();
      for (const color of colors) chooseColor(color);
      void submit();
      const sale = () => records.prebookings.find(({ lead_id }) => lead_id === 'lead9');
      await until(() => !!sale());
      return [sale()?.snp_order_number, sale()?.vin_number_data];
    }
    const car = ['SNP1', ['VIN1']];
    expect(await sell()).toEqual(car);
    expect(await sell(otherColor)).not.toEqual(car);
    expect(await sell(otherColor, ownColor)).toEqual(car);
  },
);
