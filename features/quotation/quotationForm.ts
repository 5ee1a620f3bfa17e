import { type ShareChoices } from '@/core/people/shareChoices';
import { type ActionOf, typeAndValue } from '@/core/screen/fieldReducer';
import { createSection } from '@/core/screen/screenStore';
import { askForDay } from '@/widgets/pickers/askForDate';
import { vehicleCascade } from '@/widgets/vehicles/vehicleChoice';
import { createQuotationLoading, type QuotationSource } from './quotationLoading';
import { createQuotationPrice } from './quotationPrice';
import { createQuotationSending, type QuotationWay } from './quotationSending';
import { initialQuotation, quotationReducer } from './quotationState';

type QuotationAction = ActionOf<typeof quotationReducer>;

/** One quotation: what is entered, and what fields and buttons do with it. */
export function createQuotationForm(source: QuotationSource, way: QuotationWay) {
  const quotation = createSection(quotationReducer, initialQuotation);
  const { read, change, write } = quotation;

  const vehiclePrice = createQuotationPrice(read, write);
  const { price, priceVehicle } = vehiclePrice;
  const opening = createQuotationLoading(source, read, write, vehiclePrice);
  const vehicle = vehicleCascade(
    () => [read()],
    ([next]) => next && write(next),
    price.renew,
  );

  /** What follows a change. */
  const consequences: Partial<Record<QuotationAction['type'], () => void>> = {
    MODEL_VALUE: () => vehicle.MODEL_VALUE(read(), read().modelValue),
    VARIANT_VALUE: () => vehicle.VARIANT_VALUE(read(), read().variantValue),
    COLOR_VALUE: () => void priceVehicle(),
    SALES_TYPE_VALUE: () => void priceVehicle(),
  };

  const onQuotationDataChange = typeAndValue((action: QuotationAction) => {
    change(action);
    consequences[action.type]?.();
  });

  return {
    quotation,
    onQuotationDataChange,
    onShareChange: (choices: Partial<ShareChoices>) => write({ share: { ...read().share, ...choices } }),
    onQuotationTillDateClick: () =>
      askForDay({
        startDate: read().quotationValidTill || undefined,
        onConfirm: day => onQuotationDataChange('QUOTATION_VALID_TILL', day),
      }),
    opening,
    price,
    ...createQuotationSending(read, { opening, ...vehiclePrice }, way),
  };
}

export type QuotationForm = ReturnType<typeof createQuotationForm>;
