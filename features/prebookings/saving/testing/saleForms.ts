import { actionNamedAfter } from '@/core/screen/fieldReducer';
import { isPrebookingFieldShown } from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { addressSays, walkedAddress } from '@/features/address/testing/walkedAddress';
import { createPostPrebookingForm } from '@/features/prebookings/invoice/postPrebookingForm';
import { canVinChange, type PostPrebookingKind } from '@/features/prebookings/invoice/postPrebookingState';
import { createPrebookingForm } from '@/features/prebookings/onePage/prebookingForm';
import { readRecord, readSource } from '@/features/prebookings/source';
import { createPrebookingWizard } from '@/features/prebookings/wizard/createPrebookingWizard';
import { type PrebookingRouteParams, resolveEntry } from '@/features/prebookings/wizard/entry';
import { type WizardKind } from '@/features/prebookings/wizard/manners';
import { Step, type StepId } from '@/features/prebookings/wizard/steps';
import { type AppliedRows } from '@/features/pricing/priceRows';
import { priceEdits, priceSections } from '@/features/pricing/priceSections';
import { type Field, type Random, type WalkedForm } from '@/widgets/form/testing/walk';
import {
  choiceOf,
  codesOf,
  walkedField,
  walkedText,
  walkedVehicle,
  whileShown,
} from '@/widgets/form/testing/walkedFields';

// Lets tests operate the forms of a sale in the same ways as a user.

export type SaleForm = WalkedForm & {
  /** True if the form doesn't show discounts and charges, so that the user can't remove them */
  hidesRows?: boolean;
};

const shownAs = { MODEL_VALUE: 'MODEL', VARIANT_VALUE: 'VARIANT', COLOR_VALUE: 'COLOR' } as const;

const soldVehicle = (vehicle: Parameters<typeof walkedVehicle>[1]) =>
  walkedVehicle('sold', vehicle).filter(({ name }) => isPrebookingFieldShown(shownAs[name]));

type Way = PrebookingRouteParams & { kind?: WizardKind; isKeptAsDraft?: boolean };

export async function openWizard(
  { kind, isKeptAsDraft, ...route }: Way,
  quiet: () => Promise<void>,
): Promise<SaleForm> {
  const entry = resolveEntry(route, null, kind);
  const wizard = createPrebookingWizard(entry, () => {});
  wizard.loadLists();
  await wizard.source.load();
  await wizard.isOpen();
  await quiet();
  const { customerInformation, addressInformation, vehicleDetails, pricingDetails, followupInformation } =
    wizard;
  const { onVehicleDetailsChange, onPricingDetailsChange, billingAddress, shippingAddress } = wizard;
  const { isShown } = entry.fields;
  const customer = customerInformation.read;
  const vehicle = vehicleDetails.read;
  const price = pricingDetails.read;
  const saidPrice = () => isShown('BASE_PRICE') && price().basePrice > 0 && { basePrice: price().basePrice };
  const rowsSay = (applied: keyof AppliedRows) =>
    price()[applied].map(row => [row._id, Number(row.actual_value)]);
  const areRowsAgreed = () =>
    price().basePrice > 0 && wizard.progress.read().source?.record?.totalPrice !== undefined;
  const hasDelivery = () => !addressInformation.read().isSameAsBillingAddress;

  /** Chooses a car from the stock. This is required if the form offers cars from the stock. */
  async function chooseUnit(random: Random): Promise<boolean> {
    if (!isShown('STOCK_DETAILS')) return false;
    await quiet();
    const variant = random.pick(vehicle().availabilityList);
    const color = random.pick(variant?.colors ?? []);
    const unit = random.pick(color?.vehicleStock ?? []);
    if (!variant || !color || !unit || !idOf(vehicle().colorValue)) return false;
    if (vehicle().vinValue.includes(unit.vin)) return false;
    const { variantCode, variantName, modelCode, modelName } = variant;
    onVehicleDetailsChange('STOCK_COLOR_VALUE', { ...color, variantCode, variantName, modelCode, modelName });
    onVehicleDetailsChange('SNP_VALUE', unit);
    return true;
  }

  const priceRows = priceSections.flatMap(kind => {
    const edits = priceEdits({ section: pricingDetails, onChange: onPricingDetailsChange }, kind);
    const rows = () => price()[kind.applied];
    const change = (name: string, alter: (random: Random) => boolean): Field => ({
      group: 'sold',
      name: `${name} ${kind.type}`,
      change(random) {
        const before = rows();
        const said = rowsSay(kind.applied).join();
        const isChanged = alter(random) && rowsSay(kind.applied).join() !== said;
        return isChanged && (() => onPricingDetailsChange(actionNamedAfter(kind.applied), before));
      },
    });
    return [
      change('remove', random => {
        const { length } = rows();
        if (length > 0) edits.onRemoveRow(random.upTo(length));
        return length > 0;
      }),
      change('add', random => {
        const master = choiceOf(random.pick(price()[kind.masters]));
        if (!master) return false;
        edits.onAddRow();
        edits.onChoose(rows().length - 1, master);
        return true;
      }),
      change('type', random => {
        const place = rows().findIndex(row => row.valueModifiable);
        if (place >= 0) edits.onType(place, String(1 + random.upTo(9)));
        return place >= 0;
      }),
    ];
  });

  const steps: Partial<Record<StepId, { fields: Field[]; says: () => Record<string, unknown> }>> = {
    [Step.CUSTOMER]: {
      fields: [
        walkedText(
          'first_name',
          () => customer().customerFirstName,
          value => wizard.onCustomerInformationChange('CUSTOMER_FIRST_NAME', value),
        ),
      ],
      says: () => ({ first_name: customer().customerFirstName }),
    },
    [Step.ADDRESS]: {
      fields: [
        ...walkedAddress('billing', billingAddress),
        ...whileShown(hasDelivery, walkedAddress('delivery', shippingAddress)),
        walkedField('delivery', 'same as billing address', {
          read: () => !hasDelivery(),
          offered: hasDelivery,
          set: value => wizard.onAddressInformationChange('IS_SAME_AS_BILLING_ADDRESS', value),
        }),
      ],
      says: () => ({
        billing: addressSays(billingAddress),
        delivery: hasDelivery() ? addressSays(shippingAddress) : 'same',
      }),
    },
    [Step.VEHICLE]: {
      fields: [
        ...soldVehicle({ read: vehicle, onChange: onVehicleDetailsChange, quiet, onChosen: chooseUnit }),
        { group: 'sold', name: 'unit of the stock', change: chooseUnit },
        walkedField('sold', 'sales type', {
          read: () => vehicle().salesTypeValue,
          offered: random => choiceOf(random.pick(vehicle().salesTypeList ?? [])),
          set: value => onVehicleDetailsChange('SALES_TYPE_VALUE', value),
        }),
        walkedField('sold', 'reservation', {
          read: () => vehicle().withCarReservation,
          offered: () => !vehicle().withCarReservation,
          set: value => onVehicleDetailsChange('WITH_CAR_RESERVATION', value),
        }),
      ],
      says: () => ({
        sold: {
          vehicle: codesOf(vehicle()),
          salesType: idOf(vehicle().salesTypeValue),
          isReserved: vehicle().withCarReservation,
          ...(isShown('STOCK_DETAILS') && { snp: vehicle().snpValue, vins: vehicle().vinValue }),
          ...saidPrice(),
        },
      }),
    },
    [Step.PRICING]: {
      fields: [
        ...priceRows,
        walkedField('sold', 'currency', {
          read: () => price().currencyValue,
          offered: random => choiceOf(random.pick(price().currencyList)),
          set: value => onPricingDetailsChange('CURRENCY_VALUE', value),
        }),
      ],
      says: () => ({
        sold: {
          currency: idOf(price().currencyValue),
          ...saidPrice(),
          // Don't compare taxes, charges and discounts if the sale has never had any, because they are added only when
          // it is booked.
          ...(areRowsAgreed() &&
            Object.fromEntries(priceSections.map(({ applied }) => [applied, rowsSay(applied)]))),
        },
      }),
    },
    [Step.FOLLOWUP]: {
      fields: [
        walkedText(
          'comments',
          () => followupInformation.read().comment,
          value => wizard.onFollowupInformationChange('COMMENT', value),
        ),
      ],
      says: () => ({ comments: followupInformation.read().comment }),
    },
  };

  return {
    hidesRows: !entry.steps.includes(Step.PRICING),
    fields: entry.steps.flatMap(step => steps[step]?.fields ?? []),
    says() {
      const parts = entry.steps.map(step => steps[step]?.says() ?? {});
      return Object.assign({}, ...parts, { sold: Object.assign({}, ...parts.map(({ sold }) => sold)) });
    },
    async save() {
      if (isKeptAsDraft) return wizard.onSaveAsDraftClick();
      // As in the app, the vehicle and pricing steps must be complete before the form is sent. Wait for their data
      // first.
      await wizard.areSettled();
      const isPassed = ([Step.VEHICLE, Step.PRICING] as const).every(
        step => !entry.steps.includes(step) || wizard.forms[step].validate(),
      );
      if (isPassed) await wizard.onCreatePrebookingClick();
    },
  };
}

/** Opens the form of the invoice or the delivery. */
export async function openAfterBooking(
  id: string,
  purpose: { from: PostPrebookingKind; isEdit: boolean },
  quiet: () => Promise<void>,
): Promise<SaleForm> {
  const opened = await readRecord('PREBOOKING', id);
  if (opened.error || !opened.data) throw new Error(`Nothing has the id ${id}`);
  const form = createPostPrebookingForm(opened.data, purpose, () => {});
  void form.lists.load();
  form.fillAddresses();
  await quiet();
  const { read } = form.data;
  const isDelivery = purpose.from === 'CREATE_DELIVERY';
  const isElsewhere = () => isDelivery && !read().isSameAsBillingAddress;

  function typeVins() {
    const vehicle = codesOf(read()).slice(1).join(' ');
    for (const [index, row] of read().vin.entries()) {
      if (canVinChange(read(), row))
        form.onFormDataChange('VIN_TYPED', { index, vin: `VIN${index} ${vehicle}` });
    }
  }

  return {
    hidesRows: true,
    fields: [
      walkedText(
        'first_name',
        () => read().customerFirstName,
        value => form.onFormDataChange('CUSTOMER_FIRST_NAME', value),
      ),
      ...soldVehicle({ read, onChange: form.onVehicleDetailsChange, quiet, onChosen: typeVins }),
      ...whileShown(() => isDelivery, walkedAddress('billing', form.billingAddress)),
      ...whileShown(isElsewhere, walkedAddress('delivery', form.shippingAddress)),
    ],
    says: () => ({
      first_name: read().customerFirstName,
      ...(isDelivery && {
        billing: addressSays(form.billingAddress),
        delivery: isElsewhere() ? addressSays(form.shippingAddress) : 'same',
      }),
      sold: {
        vehicle: codesOf(read()),
        basePrice: Number(read().basePrice),
        ...(isPrebookingFieldShown('CUSTOM_VIN') && {
          vins: read()
            .vin.map(({ vin }) => vin)
            .filter(Boolean),
        }),
      },
    }),
    save: form.handleOnSubmit,
  };
}

/** Opens the one-page form with a draft. */
export async function openOnePage(id: string, quiet: () => Promise<void>): Promise<SaleForm> {
  const source = await readSource('DRAFT', id);
  if (source.error || !source.data) throw new Error(`Nothing has the id ${id}`);
  const form = createPrebookingForm(source.data, () => {});
  void form.lists.load();
  await quiet();
  const { read } = form.data;
  return {
    fields: [
      walkedText(
        'first_name',
        () => read().customerFirstName,
        value => form.onPrebookingDataChange('CUSTOMER_FIRST_NAME', value),
      ),
      ...soldVehicle({ read, onChange: form.onVehicleInformationChange, quiet }),
    ],
    says: () => ({ first_name: read().customerFirstName, sold: { vehicle: codesOf(read()) } }),
    save: form.onSaveAsDraftClick,
  };
}
