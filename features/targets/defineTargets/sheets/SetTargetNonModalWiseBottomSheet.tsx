import { useDefineTargets } from '@/features/targets/defineTargets/DefineTargetProvider';
import { t } from '@/i18n/i18n';
import { ButtonSheet } from '@/widgets/modals/ButtonSheet';
import { TARGET_SHEET_HEIGHTS, TargetEntry } from './TargetEntry';

/** The sheet in which the target for all models together is entered. */
export function SetTargetNonModalWiseBottomSheet() {
  const { typedTarget, setTargetNonModalWiseBottomSheetRef, onClickActions } = useDefineTargets();
  return (
    <ButtonSheet bottomSheetModalRef={setTargetNonModalWiseBottomSheetRef} snapPoints={TARGET_SHEET_HEIGHTS}>
      <TargetEntry
        onSave={values => onClickActions('SAVE_OVERALL_TARGET', values)}
        section={typedTarget}
        title={t('defineTargets.headings.setOverAllTarget')}
      />
    </ButtonSheet>
  );
}
