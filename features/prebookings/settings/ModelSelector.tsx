import { type RefObject, useState } from 'react';
import { type OptionItem } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { CheckBox } from '@/widgets/inputs/CheckBox';
import { type BottomSheetHandle } from '@/widgets/modals/BottomSheet';
import { ButtonSheet, ButtonSheetContent } from '@/widgets/modals/ButtonSheet';

type ModelChoice = {
  models: OptionItem[];
  selectedIds: string[];
  onSubmit: (ids: string[]) => void;
  onClose: () => void;
};

const stops = ['75%', '90%'];

/**
 * The sheet in which the user selects the models to which the pre-booking settings apply. The selection is kept only if
 * the user closes the sheet with its "Submit" button.
 */
export const ModelSelector = ({
  sheet,
  ...choice
}: Omit<ModelChoice, 'onClose'> & { sheet: RefObject<BottomSheetHandle | null> }) => (
  <ButtonSheet bottomSheetModalRef={sheet} snapPoints={stops}>
    <Models {...choice} onClose={() => sheet.current?.dismiss()} />
  </ButtonSheet>
);

function Models({ models, selectedIds, onSubmit, onClose }: ModelChoice) {
  const [ids, setIds] = useState(selectedIds);
  return (
    <ButtonSheetContent
      back={{ label: t('common.actions.cancel'), onPress: onClose, testID: 'model-selector-cancel' }}
      onward={{
        label: t('common.actions.submitLowerCase'),
        onPress() {
          onSubmit(ids);
          onClose();
        },
        testID: 'model-selector-submit',
      }}
      subTitle={t('settings.prebookingSettings.placeholders.modelApplicableDescription')}
      testID="model-selector"
      title={t('settings.prebookingSettings.headings.modelsApplicable')}
    >
      <CheckBox
        checked={models.length > 0 && ids.length === models.length}
        label={t('settings.prebookingSettings.placeholders.all')}
        labelProps={{ variant: 'h5' }}
        setChecked={isAll => setIds(isAll ? models.map(({ _id }) => _id) : [])}
        testID="model-selector-all"
      />
      {models.map(({ _id, value }) => (
        <CheckBox
          checked={ids.includes(_id)}
          key={_id}
          label={value}
          labelProps={{ variant: 'h5' }}
          setChecked={isChosen => setIds(isChosen ? [...ids, _id] : ids.filter(id => id !== _id))}
          testID={`model-selector-${_id}`}
        />
      ))}
    </ButtonSheetContent>
  );
}
