import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { idOf, type OptionItem, type SelectionValue } from '@/core/values/selection';
import { FetchType } from '@/services/fetchType';
import { fetchModelList } from '@/services/masters/catalogue';
import { fetchModelFeatureList } from '@/services/website';
import { createFormLists } from '@/widgets/form/formLists';
import { loadOptions } from '@/widgets/form/options';
import { createResource } from '@/widgets/resource/resource';

type SellingPoints = {
  /** Undefined while the list is loading */
  modelList?: OptionItem[];
  modelValue: SelectionValue | null;
};

const selectionOf = (model: OptionItem): SelectionValue => ({
  selectedList: [model],
  text: model.displayLabel ?? model.value,
});

/** Creates the state of the page with the selling points of the maker's models. */
export function createSellingPoints() {
  const { change, read, ...store } = createScreenStore(mergeState<SellingPoints>, { modelValue: null });
  const features = createResource(fetchModelFeatureList);
  const lists = createFormLists([
    reportError =>
      loadOptions(reportError, fetchModelList()(FetchType.OFFLINE), modelList => change({ modelList })),
  ]);

  function onModelChange(modelValue: SelectionValue | null) {
    change({ modelValue });
    const id = idOf(modelValue);
    if (id) void features.load(id);
    else features.clear();
  }

  /** Returns the position of the chosen model in the list, or -1 if none is chosen. */
  const place = ({ modelList = [], modelValue }: SellingPoints) =>
    modelList.findIndex(({ _id }) => _id === idOf(modelValue));

  return {
    ...store,
    features,
    lists,
    onModelChange,

    chooseFirst() {
      const [first] = read().modelList ?? [];
      if (first) onModelChange(selectionOf(first));
    },

    canMovePrev: (state: SellingPoints) => place(state) > 0,
    canMoveNext: (state: SellingPoints) =>
      place(state) >= 0 && place(state) < (state.modelList?.length ?? 0) - 1,
    onMoveModel(direction: 'PREV' | 'NEXT') {
      const model = read().modelList?.[place(read()) + (direction === 'NEXT' ? 1 : -1)];
      if (model) onModelChange(selectionOf(model));
    },
  };
}

export type SellingPointsOfModels = ReturnType<typeof createSellingPoints>;
