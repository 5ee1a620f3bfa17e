/** A text box for bottom sheets. While it has the focus, the sheet makes room for the keyboard. */
export { BottomSheetTextInput as SheetTextInput } from '@gorhom/bottom-sheet';
