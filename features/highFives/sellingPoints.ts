import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { idOf, type OptionItem, type SelectionValue } from '@/core/values/selection';
import { FetchType } from '@/services/fetchType';
import { fetchModelList } from '@/services/masters/catalogue';
import { fetchModelFeatureList, type KeyFeature } from '@/services/website';

type SellingPoints = {
  /** Undefined while it is on its way. */
  modelList?: OptionItem[];
  modelValue: SelectionValue | null;
  /** Undefined while they are on their way. */
  uniqueSellingPointsList?: KeyFeature[];
  failure?: string;
};

const selectionOf = (model: OptionItem): SelectionValue => ({
  selectedList: [model],
  text: model.displayLabel ?? model.value,
});

/** What speaks for each of the maker's models. */
export function createSellingPoints() {
  const nothing: SellingPoints = { modelValue: null, uniqueSellingPointsList: [] };
  const { change, read, ...store } = createScreenStore<SellingPoints, Partial<SellingPoints>>(
    takeOver,
    nothing,
  );

  async function onModelChange(modelValue: SelectionValue | null) {
    const id = idOf(modelValue);
    change({ modelValue, uniqueSellingPointsList: id ? undefined : [], failure: undefined });
    if (!id) return;
    const result = await fetchModelFeatureList(id);
    if (read().modelValue !== modelValue) return;
    if (result.error) toast.error(result.message);
    change({
      uniqueSellingPointsList: result.error ? [] : (result.data ?? []),
      failure: result.error ? result.message : undefined,
    });
  }

  /** The place of the chosen model in the list; -1 without one. */
  const place = ({ modelList = [], modelValue }: SellingPoints) =>
    modelList.findIndex(({ _id }) => _id === idOf(modelValue));

  return {
    ...store,
    onModelChange,

    async loadModels(startsWithFirst: boolean) {
      const result = await fetchModelList()(FetchType.OFFLINE);
      if (result.error) {
        toast.error(result.message);
        return change({ modelList: read().modelList ?? [] });
      }
      const modelList = result.data ?? [];
      change({ modelList });
      const [first] = modelList;
      if (startsWithFirst && first) await onModelChange(selectionOf(first));
    },

    canMovePrev: (state: SellingPoints) => place(state) > 0,
    canMoveNext: (state: SellingPoints) =>
      place(state) >= 0 && place(state) < (state.modelList?.length ?? 0) - 1,
    onMoveModel(direction: 'PREV' | 'NEXT') {
      const model = read().modelList?.[place(read()) + (direction === 'NEXT' ? 1 : -1)];
      if (model) void onModelChange(selectionOf(model));
    },
  };
}

export type SellingPointsOfModels = ReturnType<typeof createSellingPoints>;
