/*
 * Offers the same list of options in a bottom sheet, opened by a button through its ref, and in a
 * popup menu. Both report the module of the chosen option, which ends up in a toast.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { toast } from '@/core/screen/toast';
import { Button } from '@/widgets/buttons/Button';
import { type BottomSheetHandle } from '@/widgets/modals/BottomSheet';
import { OptionDialogCTA } from '@/widgets/options/OptionDialogCTA';
import { OptionDialogCTABottomSheet } from '@/widgets/options/OptionDialogCTABottomSheet';
import { type OptionDialogItem } from '@/widgets/options/optionDialogItem';
import { globalStyles } from '@/widgets/theme/globalStyles';

/**
 * The label doubles as module and test ID, so the toast shows exactly the text that was pressed.
 * Every option built here is enabled.
 */
const option = (label: string, group: string, icon?: OptionDialogItem['icon']): OptionDialogItem => ({
  label,
  module: label,
  isOutOfCTA: false,
  isDisable: false,
  testID: label,
  icon,
  group,
});

/**
 * The two Management options are deliberately not neighbours, so the list shows how a menu deals
 * with a group whose members are apart. The last option has no icon at all.
 */
const options = [
  option('Add New Follow Up', 'Management', 'RefreshIcon'),
  option('Call Logs', 'Additional Actions', 'CallLog'),
  option('Update', 'Management', 'Edit'),
  option('Without an icon', ''),
];

/** Shows the menu of a record, once as a sheet and once as a popup. */
export default function Options() {
  const sheet = useRef<BottomSheetHandle>(null);
  return (
    <View style={[globalStyles.container, globalStyles.padding()]}>
      <Button onPress={() => sheet.current?.present()}>OptionDialogCTABottomSheet</Button>
      <OptionDialogCTABottomSheet
        bottomSheetModalRef={sheet}
        onOptionDialogMenuClick={module => {
          // The sheet is closed here, by the handler, before the toast appears. The popup's
          // handler below only shows the toast.
          sheet.current?.dismiss();
          toast.info(module);
        }}
        optionDialogData={options}
      />
      <OptionDialogCTA onOptionDialogMenuClick={module => toast.info(module)} optionDialogData={options} />
    </View>
  );
}
