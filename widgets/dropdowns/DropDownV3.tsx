import { type BottomSheetModal } from '@gorhom/bottom-sheet';
import { type ReactNode, type Ref, type RefObject, useImperativeHandle, useRef, useState } from 'react';
import { useSteadyAction } from '@/core/screen/useSteadyAction';
import { isWeb } from '@/core/settings/build';
import { type OptionItem } from '@/core/values/selection';
import { BottomSheet } from '@/widgets/modals/BottomSheet';
import { useSheetWhileOpen } from '@/widgets/modals/useSheetWhileOpen';
import { ChoiceCard } from './ChoiceCard';
import { ChoiceSheet } from './ChoiceSheet';
import { DropDownField, type DropDownLook } from './DropDownField';
import { type DropDownV2Props } from './DropDownV2';
import { useChoicePanel } from './useChoicePanel';

export type DropDownV3Handle = { open: () => void; close: () => void };

type TriggerContext<Item extends OptionItem> = DropDownV3Handle &
  DropDownLook &
  Pick<DropDownV2Props<Item>, 'value'>;

type DropDownV3Props<Item extends OptionItem = OptionItem> = DropDownV2Props<Item> & {
  ref?: Ref<DropDownV3Handle>;
  presentation?: 'modal' | 'bottomSheet';
  bottomSheetModalRef?: RefObject<BottomSheetModal | null>;
  bottomSheetSnapPoints?: (string | number)[];
  enableDynamicSizing?: boolean;
  /** Whether even a short list fills the sheet, with the buttons at the bottom. Otherwise they follow its last row. */
  sheetContentOnlyScroll?: boolean;
  selectorComponent?: ReactNode | ((context: TriggerContext<Item>) => ReactNode);
  /** Whether to leave out the field, so that only the parent can open the list, through `ref`. */
  hideTrigger?: boolean;
};

const halfAndFullHeight = ['50%', '100%'];

/** Like `DropDownV2`, but the list can also be a bottom sheet, and the parent can open and close it. */
export function DropDownV3<Item extends OptionItem = OptionItem>(props: DropDownV3Props<Item>) {
  const { ref, presentation, selectorComponent, hideTrigger = false, disabled = false } = props;
  const [isOpen, setIsOpen] = useState(false);
  const [openings, setOpenings] = useState(0);
  const [isModal, setIsModal] = useState(() => resolveUseModalPresentation(presentation));

  const open = useSteadyAction(() => {
    if (disabled || isOpen) return;
    // A screen may change the presentation when the device is turned. An open list keeps its own, otherwise the user's
    // choice would be lost.
    setIsModal(resolveUseModalPresentation(presentation));
    setOpenings(openings + 1);
    setIsOpen(true);
  });
  const close = useSteadyAction(() => setIsOpen(false));
  useImperativeHandle(ref, () => ({ open, close }), [open, close]);
  const panel = useChoicePanel(props, close);

  const drawTrigger = () => {
    const { label, placeholder, value, isLoading, mandatory, error, errorText, testID } = props;
    const look = { label, placeholder, mandatory, disabled, error, errorText, testID };
    if (typeof selectorComponent === 'function') return selectorComponent({ ...look, value, open, close });
    if (selectorComponent) return selectorComponent;
    return (
      !hideTrigger && <DropDownField {...look} isLoading={isLoading} text={value?.text} onPress={open} />
    );
  };

  return (
    <>
      {drawTrigger()}
      {isModal ? (
        isOpen && <ChoiceCard {...panel} />
      ) : (
        <SheetWhileOpen
          isOpen={isOpen}
          onClose={close}
          sheetRef={props.bottomSheetModalRef}
          snapPoints={props.bottomSheetSnapPoints ?? halfAndFullHeight}
          enableDynamicSizing={props.enableDynamicSizing ?? false}
        >
          {/* The list is still shown while the sheet closes. The new key resets the choices at the next opening. */}
          <ChoiceSheet
            key={openings}
            {...panel}
            sheetContentOnlyScroll={props.sheetContentOnlyScroll ?? true}
          />
        </SheetWhileOpen>
      )}
    </>
  );
}

function resolveUseModalPresentation(presentation: DropDownV3Props['presentation']): boolean {
  return presentation ? presentation === 'modal' : isWeb;
}

type SheetWhileOpenProps = {
  isOpen: boolean;
  onClose: () => void;
  sheetRef?: RefObject<BottomSheetModal | null>;
  snapPoints: (string | number)[];
  enableDynamicSizing: boolean;
  children: ReactNode;
};

function SheetWhileOpen({
  isOpen,
  onClose,
  sheetRef,
  snapPoints,
  enableDynamicSizing,
  children,
}: SheetWhileOpenProps) {
  const ownRef = useRef<BottomSheetModal>(null);
  const modalRef = sheetRef ?? ownRef;
  const onClosed = useSheetWhileOpen(modalRef, isOpen, onClose);

  return (
    <BottomSheet
      bottomSheetModalRef={modalRef}
      snapPoints={snapPoints}
      closesWhenLowered
      enableDynamicSizing={enableDynamicSizing}
      scrollableContent={false}
      onClose={onClosed}
      onDismiss={onClosed}
    >
      {children}
    </BottomSheet>
  );
}
