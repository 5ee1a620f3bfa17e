import { useState } from 'react';
import { fieldReducer, typeAndValue } from '@/core/screen/fieldReducer';
import { createSection, usePart } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { idOf, type OptionItem, type SelectionValue } from '@/core/values/selection';
import { type ServiceResult } from '@/services/serviceResult';
import { Button } from '@/widgets/buttons/Button';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { createFormLists } from '@/widgets/form/formLists';
import { FormPage } from '@/widgets/form/FormPage';
import { loadOptions } from '@/widgets/form/options';
import { passes } from '@/widgets/form/passes';
import { submission } from '@/widgets/form/submission';
import { TextField } from '@/widgets/form/TextField';
import { createResource } from '@/widgets/resource/resource';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { useLoad } from '@/widgets/resource/useResource';
import { Text } from '@/widgets/theme/Text';

// Replacements for the requests to a back end, which the real app sends through services/

async function answer<Data>(data: Data): Promise<ServiceResult<Data>> {
  await new Promise(resolve => setTimeout(resolve, 500));
  return { error: false, data };
}
const models: OptionItem[] = ['Aria', 'Brio'].map(value => ({ _id: value, value }));
const fetchCustomer = () => answer({ name: 'Ayu Hakim' });
const fetchModels = () => answer(models);
const postWish = (_wish: { model_code?: string; color: string }) => answer(undefined);

// docs/architecture.md shows the rest of this file as the smallest complete form: keep both alike.

type Wish = { modelValue: SelectionValue | null; modelList: OptionItem[] | undefined; color: string };

/** Creates the form's state and actions. They don't need React, so a test can use them as the page does. */
function createWishForm() {
  const wish = createSection(fieldReducer<Wish>()({}), { modelValue: null, modelList: undefined, color: '' });
  const { read, change, write } = wish;
  return {
    wish,
    onChange: typeAndValue(change),
    customer: createResource(fetchCustomer),
    lists: createFormLists([
      reportError => loadOptions(reportError, fetchModels(), modelList => write({ modelList })),
    ]),
    send: submission(async () => {
      const { modelValue, color } = read();
      if (!passes([[!modelValue, () => 'Please Select Model', 'modelValue']])) return;
      const result = await postWish({ model_code: idOf(modelValue), color });
      if (result.error) toast.error(result.message);
      else toast.success('Saved');
    }),
  };
}

/** Each field subscribes to its own part of the section, so that typing re-renders only one field. */
export default function SmallestForm() {
  const [{ wish, onChange, customer, lists, send }] = useState(createWishForm);
  const fields = { section: wish, onChange };
  const hasModel = usePart(wish, ({ modelValue }) => modelValue !== null);
  useLoad(customer);
  return (
    <FormPage lists={lists} testID="wish">
      <ResourceView of={customer}>{({ name }) => <Text variant="h3">{name}</Text>}</ResourceView>
      <ChoiceField {...fields} label="Model" mandatory name="modelValue" options="modelList" testID="model" />
      {hasModel && <TextField {...fields} label="Colour" name="color" testID="color" />}
      <Button onPress={() => void send()}>Save</Button>
    </FormPage>
  );
}
