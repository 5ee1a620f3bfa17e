import { useRef } from 'react';
import { isOn } from '@/core/settings/remoteSettings';
import { type BottomSheetHandle } from '@/widgets/modals/BottomSheet';
import { FloatingButton } from './FloatingButton';
import { OptionDialogCTA } from './OptionDialogCTA';
import { OptionDialogCTABottomSheet } from './OptionDialogCTABottomSheet';
import { type OptionDialogItem } from './optionDialogItem';

type OptionMenuProps<Module extends string> = {
  entries: OptionDialogItem<Module>[];
  onChoose: (module: Module) => void;
};

/** The actions for a record, in a menu that the floating button opens. */
export function OptionMenu<Module extends string>({ entries, onChoose }: OptionMenuProps<Module>) {
  const sheet = useRef<BottomSheetHandle>(null);
  if (!isOn('OPTION_DIALOG_CTA_V2')) {
    return <OptionDialogCTA onOptionDialogMenuClick={onChoose} optionDialogData={entries} />;
  }
  return (
    <>
      <FloatingButton onClick={() => sheet.current?.present()} />
      <OptionDialogCTABottomSheet
        bottomSheetModalRef={sheet}
        onOptionDialogMenuClick={module => {
          sheet.current?.dismiss();
          onChoose(module);
        }}
        optionDialogData={entries}
      />
    </>
  );
}
