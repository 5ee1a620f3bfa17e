/** A text box within a bottom sheet, which makes room for its keyboard. */
export { BottomSheetTextInput as SheetTextInput } from '@gorhom/bottom-sheet';
