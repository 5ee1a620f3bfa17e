import { type TargetData } from '@/features/targets/measures';
import { type createTargetData } from '@/features/targets/targetData';
import { TargetNumbers } from '@/features/targets/TargetNumbers';
import { t } from '@/i18n/i18n';
import { ButtonSheetContent } from '@/widgets/modals/ButtonSheet';

type TargetEntryProps = {
  title: string;
  /**
   * The target that is being typed. It is kept outside the sheet, because a tap beside the sheet removes the sheet's
   * content.
   */
  section: ReturnType<typeof createTargetData>;
  onSave: (targetData: TargetData) => void;
};

export const TARGET_SHEET_HEIGHTS = ['75%'];

/** The content of a sheet in which one target is entered. The target counts only once it is saved. */
export const TargetEntry = ({ title, section, onSave }: TargetEntryProps) => (
  <ButtonSheetContent
    back={{
      label: t('common.actions.clear'),
      onPress: () => section.change({ type: 'CLEAR_DATA' }),
      testID: 'target-clear',
    }}
    onward={{
      label: t('common.actions.save'),
      onPress: () => onSave(section.read()),
      testID: 'target-save',
    }}
    title={title}
  >
    <TargetNumbers section={section} useBottomSheetInput />
  </ButtonSheetContent>
);
