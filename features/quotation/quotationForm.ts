import { type ShareChoices } from '@/core/people/shareChoices';
import { type ActionOf, typeAndValue } from '@/core/screen/fieldReducer';
import { createSection } from '@/core/screen/screenStore';
import { idOf } from '@/core/values/selection';
import { pricedVehicle } from '@/features/pricing/priceLookups';
import { createVehiclePrice } from '@/features/pricing/vehiclePrice';
import { askForDay } from '@/widgets/pickers/askForDate';
import { vehicleCascade } from '@/widgets/vehicles/vehicleChoice';
import { createQuotationLoading, type QuotationSource } from './quotationLoading';
import { createQuotationSending, type QuotationWay } from './quotationSending';
import { initialQuotation, quotationReducer } from './quotationState';

type QuotationAction = ActionOf<typeof quotationReducer>;

/** Creates the state and the actions of the form for one quotation. */
export function createQuotationForm(source: QuotationSource, way: QuotationWay) {
  const quotation = createSection(quotationReducer, initialQuotation);
  const { read, change, write } = quotation;

  const vehiclePrice = createVehiclePrice({
    vehicle: () => pricedVehicle(read(), idOf(read().salesTypeValue)),
    read,
    write,
    showsRows: true,
  });
  const { price, follow } = vehiclePrice;
  const opening = createQuotationLoading(source, read, write, vehiclePrice);
  const vehicle = vehicleCascade(
    () => [read()],
    ([next]) => next && write(next),
    price.renew,
  );

  /**
   * Changes the quotation, and loads the new price after another vehicle or sales type was chosen. Custom items stay,
   * because they were agreed with the customer separately.
   */
  const onQuotationDataChange = typeAndValue((action: QuotationAction) => {
    change(action);
    switch (action.type) {
      case 'MODEL_VALUE':
      case 'VARIANT_VALUE':
      case 'COLOR_VALUE':
        vehicle[action.type](read(), action.value);
        return void follow();
      case 'SALES_TYPE_VALUE':
        return void follow();
    }
  });

  return {
    quotation,
    onQuotationDataChange,
    onShareChange: (choices: Partial<ShareChoices>) => write({ share: { ...read().share, ...choices } }),
    onQuotationTillDateClick: () =>
      askForDay({
        held: read().quotationValidTill,
        onConfirm: day => onQuotationDataChange('QUOTATION_VALID_TILL', day),
      }),
    opening,
    price,
    ...createQuotationSending(read, { opening, settlePrice: vehiclePrice.settle }, way),
  };
}

export type QuotationForm = ReturnType<typeof createQuotationForm>;
