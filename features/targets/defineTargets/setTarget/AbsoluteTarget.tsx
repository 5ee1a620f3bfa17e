import { usePart } from '@/core/screen/screenStore';
import { type OptionItem } from '@/core/values/selection';
import { useDefineTargets } from '@/features/targets/defineTargets/DefineTargetProvider';
import { generateInitialTargetDataForCurrentModel } from '@/features/targets/modelTargets';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { Text } from '@/widgets/theme/Text';
import { TargetLink } from './TargetLink';

/** The targets of the chosen models. The user enters them one by one, or all in turn. */
export function AbsoluteTarget() {
  const { targetInformation, onTargetInformationChange, onClickActions } = useDefineTargets();
  const models = usePart(targetInformation, state => state.modelValue);
  return (
    <>
      <ChoiceField
        label={t('defineTargets.placeholders.model')}
        multiSelect
        name="modelValue"
        onChange={onTargetInformationChange}
        options="modelList"
        section={targetInformation}
        testID="set-target-models"
      />
      <Text accessibilityRole="header" weight="bold">
        {t('defineTargets.headings.defineTargetsAbsoluteValue')}
      </Text>
      <Button
        buttonRounded="sm"
        onPress={() => onClickActions('SET_TARGET_MODAL_WISE_ABSOLUTE_FOR_ALL_MODELS')}
        testID="set-all-models"
      >
        {t('defineTargets.actions.setTargets')}
      </Button>
      {models?.selectedList.map(model => (
        <ModelTargetlist data={model} key={model._id} />
      ))}
    </>
  );
}

function ModelTargetlist({ data: { _id, value } }: { data: OptionItem }) {
  const { modelWiseTargetData, onClickActions } = useDefineTargets();
  const entry = usePart(modelWiseTargetData, entries => entries.find(({ modelCode }) => modelCode === _id));
  return (
    <TargetLink
      isSet={entry !== undefined}
      onPress={() =>
        onClickActions(
          'SET_TARGET_MODAL_WISE_ABSOLUTE',
          entry ?? generateInitialTargetDataForCurrentModel(_id, value),
        )
      }
      testID={`model-target-${_id}`}
      title={value}
    />
  );
}
