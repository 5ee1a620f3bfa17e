import { usePart } from '@/core/screen/screenStore';
import { useDefineTargets } from '@/features/targets/defineTargets/DefineTargetProvider';
import { t } from '@/i18n/i18n';
import { ButtonSheet } from '@/widgets/modals/ButtonSheet';
import { TARGET_SHEET_HEIGHTS, TargetEntry } from './TargetEntry';

/** The sheet in which the target of one model is entered. */
export function SetTargetAbsoluteModelWiseBottomSheetModal() {
  const screen = useDefineTargets();
  const { targetInformation, typedModelTarget, onClickActions } = screen;
  const entry = usePart(targetInformation, state => state.selectedModelDataForSetTargetAbsolute);
  return (
    <ButtonSheet
      bottomSheetModalRef={screen.setTargetAbsoluteModelWiseBottomSheetRef}
      snapPoints={TARGET_SHEET_HEIGHTS}
    >
      {entry && (
        <TargetEntry
          onSave={targetData => onClickActions('SAVE_TARGET_MODAL_WISE_ABSOLUTE', { ...entry, targetData })}
          section={typedModelTarget}
          title={t('defineTargets.headings.setTargetForModel', { model: entry.modelValue })}
        />
      )}
    </ButtonSheet>
  );
}
