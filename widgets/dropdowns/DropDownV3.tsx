import { type BottomSheetModal } from '@gorhom/bottom-sheet';
import {
  type ReactNode,
  type Ref,
  type RefObject,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { isWeb } from '@/core/build';
import { type OptionItem, type SelectionValue } from '@/core/selection';
import { useAfterPause } from '@/core/useAfterPause';
import { useSteadyAction } from '@/core/useSteadyAction';
import { BottomSheet } from '@/widgets/modals/BottomSheet';
import { ChoiceCard } from './ChoiceCard';
import { ChoiceSheet } from './ChoiceSheet';
import { DropDownField } from './DropDownField';
import { type DropDownV2Props, noItems, searchPause } from './DropDownV2';
import { useNextPages } from './useNextPages';

export type DropDownV3Handle = { open: () => void; close: () => void };

type TriggerContext<Item extends OptionItem> = DropDownV3Handle &
  Pick<
    DropDownV2Props<Item>,
    'disabled' | 'value' | 'label' | 'placeholder' | 'error' | 'errorText' | 'mandatory' | 'testID'
  >;

type DropDownV3Props<Item extends OptionItem = OptionItem> = DropDownV2Props<Item> & {
  ref?: Ref<DropDownV3Handle>;
  presentation?: 'modal' | 'bottomSheet';
  bottomSheetModalRef?: RefObject<BottomSheetModal | null>;
  bottomSheetSnapPoints?: (string | number)[];
  enableDynamicSizing?: boolean;
  /** Only the rows scroll; search box and buttons stay in sight. */
  sheetContentOnlyScroll?: boolean;
  selectorComponent?: ReactNode | ((context: TriggerContext<Item>) => ReactNode);
  /** Without a field of its own: the owner opens the list through the handle. */
  hideTrigger?: boolean;
};

const halfAndFullHeight = ['50%', '100%'];

/** `DropDownV2` with a list that can also be a bottom sheet, and that its owner can open and close. */
export function DropDownV3<Item extends OptionItem = OptionItem>({
  ref,
  presentation,
  bottomSheetModalRef,
  bottomSheetSnapPoints = halfAndFullHeight,
  enableDynamicSizing = false,
  sheetContentOnlyScroll = true,
  selectorComponent,
  hideTrigger = false,
  data = noItems,
  onChange,
  multiSelect = false,
  searchEnable = true,
  onSearchApiCall,
  onEndReached,
  customLimit = 25,
  ...field
}: DropDownV3Props<Item>) {
  const { label, placeholder, value, disabled = false } = field;
  const [isOpen, setIsOpen] = useState(false);
  const [openings, setOpenings] = useState(0);
  const pages = useNextPages({ data, customLimit, onEndReached });
  const searchElsewhere = useAfterPause(onSearchApiCall, searchPause);

  const open = useSteadyAction(() => {
    if (disabled || isOpen) return;
    setOpenings(openings + 1);
    setIsOpen(true);
  });
  const close = useSteadyAction(() => setIsOpen(false));
  useImperativeHandle(ref, () => ({ open, close }), [open, close]);

  const panel = {
    title: label || placeholder,
    data,
    value,
    multiSelect,
    searchEnable,
    searchElsewhere: onSearchApiCall && searchElsewhere,
    pages,
    onDone: (chosen: SelectionValue<Item>) => {
      onChange?.(chosen);
      close();
    },
    onClose: close,
  };

  const drawTrigger = () => {
    if (typeof selectorComponent === 'function')
      return selectorComponent({ ...field, disabled, open, close });
    if (selectorComponent) return selectorComponent;
    if (hideTrigger) return null;
    const { value: _, ...look } = field;
    return <DropDownField {...look} text={value?.text} onPress={open} />;
  };

  return (
    <>
      {drawTrigger()}
      {resolveUseModalPresentation(presentation) ? (
        isOpen && <ChoiceCard {...panel} />
      ) : (
        <SheetWhileOpen
          isOpen={isOpen}
          onClose={close}
          sheetRef={bottomSheetModalRef}
          snapPoints={bottomSheetSnapPoints}
          enableDynamicSizing={enableDynamicSizing}
        >
          {/* Stays until the sheet is gone, and starts afresh with the next opening. */}
          <ChoiceSheet key={openings} {...panel} sheetContentOnlyScroll={sheetContentOnlyScroll} />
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
  const wasOpen = useRef(false);

  useEffect(() => {
    if (isOpen) modalRef.current?.present();
    else if (wasOpen.current) modalRef.current?.dismiss();
    wasOpen.current = isOpen;
  }, [isOpen, modalRef]);

  // Pulled down to its lowest height the sheet counts as cancelled; one with a single height, when it is shut.
  const lowestOpenIndex = Math.min(1, snapPoints.length - 1);
  return (
    <BottomSheet
      bottomSheetModalRef={modalRef}
      snapPoints={snapPoints}
      index={1}
      enableDynamicSizing={enableDynamicSizing}
      scrollableContent={false}
      onBottomSheetChange={index => {
        if (index < lowestOpenIndex) onClose();
      }}
      onClose={onClose}
    >
      {children}
    </BottomSheet>
  );
}
