/*
 * Draws a purchase form whose fields all read and write one screen store, which is created
 * together with its actions when the screen mounts. Each field gets the store and a shared change
 * callback and names the part of the record it edits; the delivery date goes through a separate
 * day dialog instead. The model choices are loaded on their own path and land in the same record.
 * Submitting, from the header or the footer, reads the record afresh, checks it, waits a second
 * and shows a toast; nothing is sent anywhere.
 */
import { Stack } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { type PickedFile } from '@/core/device/pickedFile';
import { fieldReducer, typeAndValue } from '@/core/screen/fieldReducer';
import { createScreenStore } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { HeaderButton } from '@/widgets/buttons/HeaderButton';
import { IconLink } from '@/widgets/buttons/IconLink';
import { AmountField } from '@/widgets/form/AmountField';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { DateField } from '@/widgets/form/DateField';
import { EmailField } from '@/widgets/form/EmailField';
import { DraftLink, FooterButton, FormFooter } from '@/widgets/form/FormFooter';
import { createFormLists } from '@/widgets/form/formLists';
import { FormPage } from '@/widgets/form/FormPage';
import { ImagesField } from '@/widgets/form/ImagesField';
import { loadOptions } from '@/widgets/form/options';
import { passes } from '@/widgets/form/passes';
import { PhoneField } from '@/widgets/form/PhoneField';
import { RemarksField } from '@/widgets/form/RemarksField';
import { submission } from '@/widgets/form/submission';
import { SwitchField } from '@/widgets/form/SwitchField';
import { TextField } from '@/widgets/form/TextField';
import { TickField } from '@/widgets/form/TickField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { TopHeaderV2 } from '@/widgets/layout/TopHeaderV2';
import { askForDay } from '@/widgets/pickers/askForDate';
import { globalStyles } from '@/widgets/theme/globalStyles';

/**
 * The keys serve as the name props of the fields below, so renaming one means renaming it there
 * and in the matching action type. modelList is undefined until a load succeeds, while null in
 * model and deliveryDate means that nothing has been chosen yet.
 */
type Purchase = {
  name: string;
  phone: string;
  email: string;
  price: string;
  model: SelectionValue | null;
  modelList: OptionItem[] | undefined;
  deliveryDate: string | null;
  isInsured: boolean;
  hasConsent: boolean;
  pictures: PickedFile[];
  remarks: string;
};

/**
 * The text serves as identifier too: 'Aria' becomes { _id: 'Aria', value: 'Aria' }. The names
 * therefore have to be distinct.
 */
const models: OptionItem[] = ['Aria', 'Brio', 'Delta'].map(value => ({ _id: value, value }));

/** Creates the state of the form. Its list of models fails to load at the first attempt. */
function createPurchase() {
  const section = createScreenStore(fieldReducer<Purchase>()({}), {
    name: '',
    phone: '',
    email: '',
    price: '250000000',
    model: null,
    modelList: undefined,
    deliveryDate: null,
    isInsured: true,
    hasConsent: false,
    pictures: [],
    remarks: '',
  });
  // read gives the record as it is at the moment of the call, so the callbacks below don't hold on
  // to values from an earlier render.
  const { read, change } = section;
  let attempts = 0;
  async function fetchModels() {
    // The counter lives in this closure, so each mounted form counts for itself and starts again
    // with one refused load.
    attempts += 1;
    // Decided before the wait, so a second call that starts within the half second can't change
    // the outcome of the first. Call 1 gives true, call 2 and later ones give false.
    const isRefused = attempts === 1;
    await new Promise(resolve => setTimeout(resolve, 500));
    // The const assertion keeps error as the literal true or false, which lets the type checker
    // tell a failure with a message from a success with data.
    if (isRefused) return { error: true, message: 'The models could not be loaded.' } as const;
    return { error: false, data: models } as const;
  }
  // The loader in lists is a function, so fetchModels runs anew whenever the loader is called and
  // each run counts as an attempt. That is how a retry gets past the refusal.
  return {
    section,
    onChange: typeAndValue(change),
    lists: createFormLists([
      reportError => loadOptions(reportError, fetchModels(), value => change({ type: 'MODEL_LIST', value })),
    ]),
    // The held date is read when the field is pressed, so the dialog is given the latest choice,
    // or null when there is none.
    askForDeliveryDate: () =>
      askForDay({
        held: read().deliveryDate,
        onConfirm: value => change({ type: 'DELIVERY_DATE', value }),
      }),
    submit: submission(async () => {
      // Read at the time of submission: this function is created once, before the user has typed
      // anything.
      const { name, hasConsent } = read();
      // Each row holds a condition that is true when the field is missing, a function giving the
      // message, and the field's key. With an empty name and consent ticked, only the first
      // condition is true.
      const isComplete = passes([
        [!name, () => 'Please Enter Name', 'name'],
        [!hasConsent, () => 'Please Ask for Consent', 'hasConsent'],
      ]);
      // Leaves before the wait and the toast, so an incomplete record is never reported as saved.
      if (!isComplete) return;
      await new Promise(resolve => setTimeout(resolve, 1000));
      toast.success('Saved');
    }),
  };
}

/** An example of a form, built like those of the app: its fields come from widgets/form/ and share one record. */
export default function Form() {
  // The function itself is passed, not its result, so React calls it for the initial state and
  // keeps that object through later renders. Calling it here would build another store at every
  // render. The setter is left out because changes go through the store.
  const [{ section, onChange, lists, askForDeliveryDate, submit }] = useState(createPurchase);
  // Spread into the fields so that they all work on the same store.
  const fields = { section, onChange };
  return (
    <View style={globalStyles.container}>
      <Stack.Screen options={{ headerShown: false }} />
      <TopHeaderV2
        customTitle="Form"
        rightAction={<HeaderButton onPress={() => void submit()}>HeaderButton</HeaderButton>}
        showBackButton
        showDivider
      />
      <FormPage lists={lists} testID="form">
        <AdaptiveGrid>
          <TextField {...fields} label="TextField" mandatory name="name" testID="name" />
          <PhoneField {...fields} label="PhoneField" name="phone" testID="phone" />
          <EmailField {...fields} label="EmailField" name="email" testID="email" />
          <AmountField {...fields} label="AmountField" name="price" testID="price" />
          <ChoiceField {...fields} label="ChoiceField" name="model" options="modelList" testID="model" />
          <DateField
            {...fields}
            label="DateField"
            name="deliveryDate"
            onPress={askForDeliveryDate}
            testID="delivery-date"
          />
        </AdaptiveGrid>
        <SwitchField {...fields} label="SwitchField" name="isInsured" testID="is-insured" />
        <IconLink icon="plus" label="IconLink" onPress={() => toast.info('Added')} testID="add" />
        <ImagesField {...fields} name="pictures" selectionLimit={3} />
        <RemarksField {...fields} testID="remarks" />
        <TickField {...fields} label="TickField" name="hasConsent" testID="has-consent" />
      </FormPage>
      <FormFooter>
        <DraftLink onPress={async () => toast.info('Pressed')} testID="save-draft" />
        <FooterButton buttonColorVariant="white" onPress={() => toast.info('Pressed')}>
          FooterButton
        </FooterButton>
        <FooterButton buttonColorVariant="primaryRed" onPress={() => void submit()} testID="submit">
          Submit
        </FooterButton>
      </FormFooter>
    </View>
  );
}
